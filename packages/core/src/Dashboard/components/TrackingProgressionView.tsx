/*
 * Draws a card with a progress bar for today's points and a line of text about the streak. The
 * numbers aren't held in the store: the component reads them from the tracking points model on
 * each render. Two hooks are therefore called just to cause a render, one when the user returns
 * and one when the journal changes. The streak is then turned into a sentence by `streakText`,
 * which also tells the user what is still missing.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { StreakTrophy } from '../../Images/Achievements';
import { type FormatMessage, useFormatMessage } from '../../Language';
import { useIsSeen } from '../../Notifications';
import { type WithTracking } from '../../Tracking';
import { ProgressBar } from '../../UI/controls';
import { Text } from '../../UI/text';
import {
  getMinimumRequiredTrackingPointsAfterMultiplier,
  getStreakLength,
  getTotalTrackingPointsTodayAfterMultiplier,
} from '../model/trackingPoints';

/** The streak, in days, that the card encourages the user to reach. */
const STREAK_GOAL = 3;

/**
 * `days` already includes today if today is complete. 1 day gives "2 more days", 2 days give "one
 * more day", and from 3 days on the streak itself is named. If today is still open then, a second
 * line promises the next length: 4 for a streak of 3.
 */
function streakText(days: number, today: boolean, formatMessage: FormatMessage): string {
  if (days >= STREAK_GOAL) {
    const reached = formatMessage({ id: 'dashboard.trackingProgress.%dDayStreak' }, { sumStreak: days });
    return today
      ? reached
      : `${reached}\n${formatMessage({ id: 'dashboard.trackingProgress.completeTrackingToGet%d' }, { sumStreak1: days + 1 })}`;
  }
  if (days === 0) {
    return formatMessage({ id: 'dashboard.trackingProgress.goFor3Day' });
  }
  const dayMissing = STREAK_GOAL - days;
  return dayMissing === 1
    ? formatMessage({ id: 'dashboard.trackingProgress.needOneMoreDay' })
    : formatMessage({ id: 'dashboard.trackingProgress.need%dMoreDays' }, { dayMissing });
}

/** Shows today's points and the current streak. */
export function TrackingProgressionView() {
  const formatMessage = useFormatMessage();
  useIsSeen(); // re-renders when the user returns, perhaps on another day
  useSelector(({ tracking }: WithTracking) => tracking.lastTimeTrackingDBModified); // re-renders when the journal changes
  // These calls aren't subscriptions, so without the two hooks above, the card would keep showing
  // old numbers.
  const { streak, today } = getStreakLength();
  const points = getTotalTrackingPointsTodayAfterMultiplier();
  const goal = getMinimumRequiredTrackingPointsAfterMultiplier();
  const { colors, fonts } = getTheme();
  // `streak` leaves out today, which is added here once it is complete: 2 earlier days and a
  // complete today make 3 and reach the goal.
  const days = streak + (today ? 1 : 0);
  const color = days >= STREAK_GOAL ? colors.primary : colors.darkGrey;
  const title = formatMessage({ id: 'dashboard.trackingProgress.todaysTrackingPoints' });
  return (
    <View testID="tracking_progression" style={[styles.card, { backgroundColor: colors.white }]}>
      <Text style={{ color: colors.darkGrey, fontFamily: fonts.medium }}>{title}</Text>
      <View style={styles.row}>
        <ProgressBar styleAttr="Horizontal" indeterminate={false} progress={points / goal} aria-label={title} style={styles.bar} />
        <Text testID="tracking_points" style={{ color: colors.darkGrey }}>{`${points}/${goal}`}</Text>
      </View>
      <View style={styles.row}>
        <StreakTrophy color={colors.darkGrey} />
        <Text testID="tracking_streak" style={[styles.streak, { color }]}>
          {streakText(days, today, formatMessage)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  bar: { flex: 1 },
  streak: { flex: 1, fontSize: 15, lineHeight: 21 },
});
