/*
 * Draws a dashboard card with two ways out: its information button opens a modal on the spot, and
 * its download button leads to another screen. The questionnaire status decides whether anything
 * is drawn, and is asked for again on focus, so the card can appear when the user comes back from
 * completing the questionnaire. Both ways out send an analytics event first.
 */
import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCurrentProgram } from '../../Account';
import { useQuestionnaireStatus, useRefetchOnFocus } from '../../Features/HealthProgram';
import { useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { Button } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { InformationModal } from '../../UI/modals';
import { Text } from '../../UI/text';
import { HomeCard } from '../insights/InsightCard';

/**
 * Both events carry the same source, so that they can be told from events sent elsewhere. The void
 * drops the result of fireEvent: the press handlers go on without waiting for it.
 */
const report = (name: string) => void fireEvent({ name, params: { source: 'dashboard_card' } });

/** Leads to the therapy report. Hidden until the user has completed the entry questionnaire (T0), because the report begins with it. */
export function TherapyReportDownloadCard() {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { programId } = useCurrentProgram();
  const { t0Completed, refetchT0Status } = useQuestionnaireStatus();
  const [isOpen, setOpen] = useState(false);
  // Stands above the early return because React needs the same hooks in the same order on each
  // render. A programId of 0 switches the refetch off.
  useRefetchOnFocus(refetchT0Status, programId !== 0);
  if (!t0Completed) {
    return null;
  }
  // Used twice: as the screen reader label of the information button and as the heading of the
  // modal which that button opens.
  const title = formatMessage({ id: 'therapyReport.dashboard.infoModal.title' });
  return (
    <HomeCard
      testID="therapy_report_card"
      title={formatMessage({ id: 'therapyReport.dashboard.header' })}
      help={title}
      onHelp={() => {
        report('therapy_report_info_viewed');
        setOpen(true);
      }}
    >
      <Button
        testID="therapy_report_button"
        style={[styles.button, { backgroundColor: colors.royalBlue }]}
        onPress={() => {
          // Records the tap, not a finished download: the handler merely navigates to the
          // information screen.
          report('therapy_report_download_initiated');
          navigation.navigate(ScreenNames.TherapyReportInformation);
        }}
      >
        <Icon name="download" size={20} color={colors.white} />
        <View style={styles.texts}>
          <Text style={{ color: colors.white, fontFamily: fonts.semibold }}>
            {formatMessage({ id: 'therapyReport.dashboard.buttonTitle' })}
          </Text>
          <Text type="small" style={[styles.subtitle, { color: colors.white }]}>
            {formatMessage({ id: 'therapyReport.dashboard.buttonSubtitle' })}
          </Text>
        </View>
      </Button>
      <InformationModal
        isOpen={isOpen}
        title={title}
        body={formatMessage({ id: 'therapyReport.dashboard.infoModal.description' })}
        buttons={[{ text: formatMessage({ id: '_common.understood' }), onPress: () => setOpen(false) }]}
      />
    </HomeCard>
  );
}

const styles = StyleSheet.create({
  button: { margin: 12, paddingVertical: 10, paddingHorizontal: 16, borderRadius: 6, flexDirection: 'row', gap: 12 },
  texts: { flex: 1, minWidth: 0 },
  subtitle: { fontSize: 12, lineHeight: 16, opacity: 0.8 },
});
