/*
 * Renders one row in a list of scheduled notifications, with a time badge, the texts, the date and
 * whichever details are present. The badge is worked out from the clock during rendering, so it
 * only moves on when the row renders again, whereas the last line prints the timeUntilFire value
 * that came with the notification. A tap turns the whole info object into indented JSON and passes
 * it to copy, which reports success or failure in an alert.
 */
import { nowMs } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type ScheduledNotificationInfo } from '../../Notifications';
import { Button } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { copy } from './copy';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** The time left until `date`, with a colour for its urgency. */
function timeBadge(date: Date): { text: string; color: 'orangeRed' | 'actionYellow' | 'sea' } {
  const left = date.getTime() - nowMs();
  // Exactly zero is not past due yet; it shows as 0h 0m.
  if (left < 0) {
    return { text: 'Past Due', color: 'orangeRed' };
  }
  // Both forms round down. 5,430,000 ms is under a day and gives 1h 30m, while 30 hours gives 1d,
  // because the hours are dropped from a full day on.
  return left < DAY
    ? { text: `${Math.floor(left / HOUR)}h ${Math.floor((left % HOUR) / MINUTE)}m`, color: 'actionYellow' }
    : { text: `${Math.floor(left / DAY)}d`, color: 'sea' };
}

const written = (date: Date) =>
  date.toLocaleString('en-US', { month: 'short', day: 'numeric', hour: '2-digit', minute: '2-digit', hour12: true });

/** A scheduled notification. A tap copies its details. */
export function PendingNotification({ info, isEven }: { info: ScheduledNotificationInfo; isEven: boolean }) {
  const { colors, fonts } = getTheme();
  const { title, message, date, channelId, data, timeUntilFire } = info;
  const badge = timeBadge(date);
  // Each key is both the visible prefix and the React key, so the keys must differ. Since data may
  // be absent and its values may have other types, the rendering below skips whatever isn't a
  // non-empty string.
  const chips = { '📢 ': channelId, '🏷️ ': data?.notification_type, '🔗 Deep Link : ': data?.deep_link };
  return (
    <Button
      testID="pending_notification"
      style={[styles.row, { backgroundColor: isEven ? colors.white : colors.greyBg }]}
      onPress={() =>
        void copy(
          JSON.stringify(info, null, 2),
          'Copied',
          'Notification details copied to clipboard',
          'Failed to copy notification details',
        )
      }
    >
      <View style={styles.top}>
        <Text numberOfLines={2} style={[styles.title, { fontFamily: fonts.semibold }]}>
          {title || 'No Title'}
        </Text>
        <Text style={{ color: colors[badge.color], fontFamily: fonts.semibold }}>{badge.text}</Text>
      </View>
      <Text numberOfLines={3}>{message || 'No message'}</Text>
      <Text type="small">{`📅 ${written(date)}`}</Text>
      {Object.entries(chips).map(
        ([name, value]) =>
          typeof value === 'string' &&
          value && (
            <Text key={name} type="small">
              {name + value}
            </Text>
          ),
      )}
      <Text type="small">{`Time until fire: ${timeUntilFire}`}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', padding: 12, gap: 4 },
  top: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  title: { flex: 1 },
});
