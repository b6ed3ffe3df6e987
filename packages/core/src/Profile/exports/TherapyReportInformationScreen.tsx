import { fireEvent } from '@kelvo/analytics';
import { errorText } from '@kelvo/app-config/texts';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { TemplateButton } from '../../UI/buttons';
import { CUSTOM_TITLE_BACK_BUTTON_CONFIG } from '../../UI/headers';
import { InformationModal } from '../../UI/modals';
import { accessibilityLabels, testConstants } from '../../UI/testIds';
import { Text } from '../../UI/text';
import { NotSharedError, useTherapyReportPdf } from './useTherapyReportPdf';

const source = 'information_screen';
const benefits = ['therapyReport.info.benefits.b1', 'therapyReport.info.benefits.b2', 'therapyReport.info.benefits.b3'] as const;
const tell = (name: string, params: Record<string, string>) => void fireEvent({ name, params });

/** Explains how the therapy report helps a doctor, and offers the download. */
export function TherapyReportInformationScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { colors, fonts, spacing } = getTheme();
  const [hasFailed, setFailed] = useState(false);
  const { downloadTherapyReport, isLoading } = useTherapyReportPdf({
    onError(error) {
      if (error instanceof NotSharedError) {
        tell('therapy_report_download_cancelled', { source, reason: 'user_cancelled_share' });
        return;
      }
      tell('therapy_report_download_error', { source, error: errorText(error) });
      setFailed(true);
    },
  });

  const title = formatMessage({ id: 'therapyReport.info.title' });
  useLayoutEffect(() => {
    navigation.setOptions(CUSTOM_TITLE_BACK_BUTTON_CONFIG({ type: 'Primary', title }));
  }, [navigation, title]);
  useEffect(() => tell('therapy_report_information_screen_viewed', { source: 'navigation' }), []);

  return (
    <ScrollView
      testID="therapy_report"
      style={{ backgroundColor: colors.white }}
      contentContainerStyle={{ padding: spacing.sm, paddingVertical: spacing.md, gap: spacing.sm }}
    >
      <Text type="header4" accessibilityRole="header">
        {formatMessage({ id: 'therapyReport.info.benefits.title' })}
      </Text>
      <View role="list" style={{ gap: spacing.xs }}>
        {benefits.map((benefit) => (
          <View key={benefit} role="listitem" style={styles.row}>
            <Text aria-hidden style={{ color: colors.primary, fontFamily: fonts.semibold }}>
              •
            </Text>
            <Text style={styles.benefit}>{formatMessage({ id: benefit })}</Text>
          </View>
        ))}
      </View>
      <Text>{formatMessage({ id: 'therapyReport.info.description1' })}</Text>
      <Text>{formatMessage({ id: 'therapyReport.info.description2' })}</Text>
      <TemplateButton
        testID={testConstants.therapyReport.downloadButton}
        accessibilityLabel={accessibilityLabels.therapyReport.downloadButton}
        disabled={isLoading}
        title={formatMessage({ id: isLoading ? 'therapyReport.info.button.downloading' : 'therapyReport.info.button.download' })}
        onPress={() => {
          tell('therapy_report_download_initiated', { source });
          downloadTherapyReport();
        }}
        style={{ marginTop: spacing.sm }}
      />
      <InformationModal
        destructive
        isOpen={hasFailed}
        title={formatMessage({ id: 'therapyReport.error.title' })}
        body={formatMessage({ id: 'therapyReport.error.text' })}
        buttons={[
          { testID: 'therapy_report_error_button', text: formatMessage({ id: '_common.understood' }), onPress: () => setFailed(false) },
        ]}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  benefit: { flex: 1 },
});
