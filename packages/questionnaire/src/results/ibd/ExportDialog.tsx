/*
 * Lets the user pick PDF or CSV in a modal dialog and then opens or shares the report in that
 * format. The parent owns the visibility through `isVisible` and `onClose`, while the dialog holds
 * the selected format. The download button runs `download`, which either closes the dialog and
 * navigates to the PDF screen or fetches the CSV and passes it to `shareFile`. A failure on either
 * path ends in the same alert.
 */
import { getReportCSV } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { Button, TemplateButton } from '@kelvo/core/UI/buttons';
import { Icon } from '@kelvo/core/UI/icons';
import { Backdrop, Layer } from '@kelvo/core/UI/modals';
import { accessibilityLabels, testConstants } from '@kelvo/core/UI/testIds';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { APIContext } from '../../APIContext';
import { QuestionnaireScreenNames } from '../../flow/screenNames';
import { alertFailure } from '../alertFailure';
import { shareFile } from '../shareFile';

interface ExportDialogProps {
  isVisible: boolean;
  onClose: () => void;
  /** The questionnaire whose report is shown as a PDF. */
  slug: string;
  /** The questionnaire whose scores are exported as CSV. */
  tableSlug: string;
}

/**
 * The order here is the order on screen, and the names serve as the visible labels, the spoken
 * labels and part of the test IDs. A new format also needs its own branch in `download`.
 */
const formats = ['pdf', 'csv'] as const;

/** Closes only with its own buttons, and keeps the selected format. */
export function ExportDialog({ isVisible, onClose, slug, tableSlug }: ExportDialogProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  // `ParamListBase` accepts every screen name and all params, so the compiler doesn't check that
  // the PDF screen gets its `slug`.
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const client = useContext(APIContext);
  // Undefined until the first choice, so neither radio is checked at the start.
  const [format, setFormat] = useState<(typeof formats)[number]>();
  const title = formatMessage({ id: 'ibd.questionnaire.results.export.data' });

  const download = async () => {
    if (format === 'pdf') {
      // Navigating doesn't change the parent's state, so without this call `isVisible` would stay
      // true behind the PDF screen.
      onClose();
      navigation.navigate(QuestionnaireScreenNames.QuestionnairePdfReport, { slug });
    } else if (format === 'csv') {
      // Both the request and the sharing are awaited, so that a failure in either rejects
      // `download` and reaches the alert. The dialog stays open on this path.
      await shareFile(await getReportCSV(client, tableSlug), format);
    }
  };
  // The backdrop has a dimmed view of its own because opacity also applies to children. The card
  // is its sibling and therefore stays opaque.
  return (
    <Layer isVisible={isVisible} label={title}>
      <View style={styles.screen}>
        <View style={[StyleSheet.absoluteFill, styles.dimmed]}>
          <Backdrop color={colors.dusk} />
        </View>
        <ScrollView style={[styles.card, { backgroundColor: colors.white }]} contentContainerStyle={styles.content}>
          <View style={styles.head}>
            <Text type="header4" accessibilityRole="header" style={styles.text}>
              {title}
            </Text>
            <Button
              testID="questionnaire-export-close"
              accessibilityLabel={formatMessage({ id: '_common.close' })}
              onPress={onClose}
              style={styles.close}
            >
              <Icon name="close" color={colors.dusk2} />
            </Button>
          </View>
          <View role="radiogroup" aria-label={title}>
            {formats.map((name, index) => (
              <Button
                key={name}
                role="radio"
                aria-checked={name === format}
                accessibilityLabel={name}
                testID={`questionnaire-export-${name}`}
                onPress={() => {
                  setFormat(name);
                }}
                style={[styles.option, index > 0 && { borderTopWidth: 1, borderTopColor: colors.dusk2 }]}
              >
                <View style={[styles.ring, { borderColor: colors.primary }]}>
                  {name === format && <View style={[styles.dot, { backgroundColor: colors.primary }]} />}
                </View>
                <Text style={{ fontFamily: name === format ? fonts.semibold : fonts.regular }}>{name}</Text>
              </Button>
            ))}
          </View>
          <TemplateButton
            title={formatMessage({ id: 'ibd.questionnaire.results.download' })}
            testID={testConstants.ibdQuestionnaireResults.getStartedButtonID}
            accessibilityLabel={accessibilityLabels.ibdQuestionnaireResults.getStartedButtonID}
            onPress={() => {
              // The press handler doesn't wait for the promise, so the rejection must be caught
              // here. As `download` is async, an error thrown while navigating arrives here too.
              download().catch(() => {
                alertFailure(formatMessage);
              });
            }}
          />
        </ScrollView>
      </View>
    </Layer>
  );
}

/**
 * `flexGrow: 0` keeps the card as tall as its content, so that it can be centred. The ring is 20
 * wide with a border of 2, which leaves 16 inside and so a gap of 3 around the dot of 10.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 16 },
  dimmed: { opacity: 0.6 },
  card: { flexGrow: 0, borderRadius: 16 },
  content: { gap: 16, padding: 24 },
  head: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
  close: { width: 48, height: 48, marginRight: -12 },
  option: { flexDirection: 'row', justifyContent: 'flex-start', gap: 12, minHeight: 56 },
  ring: { width: 20, height: 20, borderRadius: 10, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
