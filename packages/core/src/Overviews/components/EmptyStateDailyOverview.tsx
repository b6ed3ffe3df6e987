import { trackingCategoriesActiveOnlyOrdered } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { type WithAccountRestoration } from '../../Account';
import { useFormatMessage } from '../../Language';
import {
  getAllTrackingData,
  getUnsavedTrackingDefaultValue,
  initTrackingActionCreator,
  setIsFromEmptyStateActionCreator,
  updateTrackingTimestampActionCreator,
} from '../../Tracking';
import { TemplateButton } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { EmptyDayDrawing } from './EmptyDayDrawing';

interface EmptyStateDailyOverviewProps {
  programType: string;
  selectedDay: Date;
  presentTrackingScreen: () => void;
}

/** Of a day without entries; they can be added later. */
export function EmptyStateDailyOverview({ programType, selectedDay, presentTrackingScreen }: EmptyStateDailyOverviewProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  // On a new phone the journal has yet to arrive. Until then nobody can say that the day is empty.
  const isFirstPageAwaited = useSelector(({ accountRestoration }: WithAccountRestoration) => accountRestoration.trackingDataPage === 0);
  const isKnown = !isFirstPageAwaited || !getAllTrackingData().isEmpty();
  const startTrackingView = () => {
    const category = trackingCategoriesActiveOnlyOrdered(programType)[0]?.categoryType;
    dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, category));
    dispatch(setIsFromEmptyStateActionCreator(true));
    dispatch(updateTrackingTimestampActionCreator(selectedDay));
    presentTrackingScreen();
  };
  return (
    <ScrollView style={{ backgroundColor: colors.ice }} contentContainerStyle={styles.page}>
      <View aria-hidden={!isKnown} style={[styles.texts, !isKnown && styles.hidden]}>
        <Text type="header4" accessibilityRole="header" style={[styles.centred, { fontFamily: fonts.semibold }]}>
          {formatMessage({ id: 'overview.youDidntTrackAnything' })}
        </Text>
        <Text style={styles.centred}>{formatMessage({ id: 'overview.toSeeTheDailyOverviewTrackSomethingNow' })}</Text>
      </View>
      <EmptyDayDrawing />
      <View style={styles.button}>
        <TemplateButton title={formatMessage({ id: 'overview.ADDTRACKINGTOTHISDAY.Normal' })} onPress={startTrackingView} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', paddingVertical: 16, gap: 16 },
  texts: { paddingHorizontal: 24, gap: 8 },
  hidden: { opacity: 0 },
  centred: { textAlign: 'center' },
  button: { paddingHorizontal: 24 },
});
