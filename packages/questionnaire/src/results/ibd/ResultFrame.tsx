/*
 * Wraps the content of a result page in a scrolling screen with the header, the warning signs, two
 * buttons and the export dialog. The back button and the main button both leave through `toStart`.
 * The text button only sets `isExporting`, which opens the dialog, and the dialog resets it
 * through `onClose`.
 */
import { type QuestionnaireReport } from '@kelvo/core/Api';
import { type MessageId, useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton, TemplateTextButton } from '@kelvo/core/UI/buttons';
import { NavigationHeader, SafeAreaViewWithInsets } from '@kelvo/core/UI/layouts';
import { accessibilityLabels, testConstants } from '@kelvo/core/UI/testIds';
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useState } from 'react';
import { ScrollView, StatusBar, StyleSheet } from 'react-native';

import { DangerSigns } from '../DangerSigns';
import { useResultExits } from '../useResultExits';
import { ExportDialog } from './ExportDialog';

interface ResultFrameProps {
  /**
   * The ID of a message, which is translated here, not the finished text.
   */
  title: MessageId;
  slug: string;
  /**
   * Used only for the CSV export. It can differ from `slug`, which selects the PDF.
   */
  tableSlug: string;
  signsDanger: QuestionnaireReport['signsDanger'];
  children: ReactNode;
}

const names = accessibilityLabels.ibdQuestionnaireResults;
const ids = testConstants.ibdQuestionnaireResults;

/** The header, warning signs and buttons that both result pages for inflammatory bowel disease share. */
export function ResultFrame({ title, slug, tableSlug, signsDanger, children }: ResultFrameProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const { toStart } = useResultExits();
  // The dialog is rendered all the time and only its visibility changes. Rendering it
  // conditionally would discard the format that the user has selected.
  const [isExporting, setExporting] = useState(false);
  // The signs come before `children`, so that a warning is read before any score.
  return (
    <ScrollView style={{ backgroundColor: colors.white }}>
      <StatusBar barStyle="dark-content" translucent={false} backgroundColor={colors.white} />
      <NavigationHeader
        hasWhiteBackground
        title={formatMessage({ id: title })}
        titleStyle={{ color: colors.black }}
        headerStyle={{ backgroundColor: colors.white }}
        leftButton={{ isBackButton: true, onLeftButtonPress: toStart }}
      />
      <DangerSigns signs={signsDanger} />
      {children}
      <SafeAreaViewWithInsets edges={['bottom']} style={styles.buttons}>
        <TemplateButton
          title={formatMessage({ id: 'ibd.questionnaire.results.get.started' })}
          testID={ids.getStartedButtonID}
          accessibilityLabel={names.getStartedButtonID}
          onPress={toStart}
        />
        <TemplateTextButton
          title={formatMessage({ id: 'ibd.questionnaire.results.export.results' })}
          testID={ids.exportResultsButtonID}
          accessibilityLabel={names.exportResultsButtonID}
          onPress={() => {
            setExporting(true);
          }}
        />
      </SafeAreaViewWithInsets>
      <ExportDialog
        isVisible={isExporting}
        slug={slug}
        tableSlug={tableSlug}
        onClose={() => {
          setExporting(false);
        }}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 8, padding: 16 } });
