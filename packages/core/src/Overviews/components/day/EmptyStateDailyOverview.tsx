import { getChangeOverTimeForDate, trackingCategoriesActiveOnlyOrdered } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { type WithAccountRestoration } from '../../../Account';
import { useFormatMessage } from '../../../Language';
import {
  getUnsavedTrackingDefaultValue,
  initTrackingActionCreator,
  setIsFromEmptyStateActionCreator,
  updateTrackingTimestampActionCreator,
} from '../../../Tracking';
import { TemplateButton } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { EmptyDayDrawing } from './EmptyDayDrawing';
import { useToday } from '../useToday';

interface EmptyStateDailyOverviewProps {
  programType: string;
  selectedDay: Date;
  presentTrackingScreen: () => void;
}

/** Shown for a day without entries. The user can add entries to past days, but not to future ones. */
export function EmptyStateDailyOverview({ programType, selectedDay, presentTrackingScreen }: EmptyStateDailyOverviewProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  // On a new phone, the journal is still being downloaded. Until that is complete, the day must not be called empty.
  const isArriving = useSelector(({ accountRestoration }: WithAccountRestoration) => accountRestoration.trackingDataPage !== null);
  const isToCome = selectedDay > useToday();
  const startTrackingView = () => {
    const category = trackingCategoriesActiveOnlyOrdered(programType)[0]?.categoryType;
    dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, category));
    // Entries for today keep the present time. The day is compared at the press, because a new one may have begun since the last render.
    if (selectedDay < getChangeOverTimeForDate(now())) {
      dispatch(setIsFromEmptyStateActionCreator(true));
      dispatch(updateTrackingTimestampActionCreator(selectedDay));
    }
    presentTrackingScreen();
  };
  return (
    <ScrollView style={{ backgroundColor: colors.ice }} contentContainerStyle={styles.page}>
      <View style={styles.texts}>
        <Text type="header4" accessibilityRole="header" style={[styles.centred, { fontFamily: fonts.semibold }]}>
          {formatMessage({ id: isArriving ? 'overview.journalIsArriving' : 'overview.youDidntTrackAnything' })}
        </Text>
        {!isToCome && (
          <Text style={styles.centred}>
            {formatMessage({ id: isArriving ? 'overview.journalIsArriving.text' : 'overview.toSeeTheDailyOverviewTrackSomethingNow' })}
          </Text>
        )}
      </View>
      <EmptyDayDrawing />
      <View style={styles.button}>
        <TemplateButton
          title={formatMessage({ id: 'overview.ADDTRACKINGTOTHISDAY.Normal' })}
          disabled={isToCome}
          onPress={startTrackingView}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', paddingVertical: 16, gap: 16 },
  texts: { paddingHorizontal: 24, gap: 8 },
  centred: { textAlign: 'center' },
  button: { paddingHorizontal: 24 },
});
