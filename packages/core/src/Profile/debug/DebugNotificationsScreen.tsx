/*
 * Shows the state of the notification system and offers actions on it. One hook reads the data and
 * supplies reload, which the other hook receives along with the same system instance. Pulling down
 * and the refresh button call that same reload. The sections for the status depend on what was
 * loaded, while the list of scheduled notifications and the actions are shown in every case.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';

import { useNotificationSystemInstance } from '../../Notifications';
import { TemplateButton } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { copy } from './copy';
import { PendingNotification } from './PendingNotification';
import { useNotificationActions } from './useNotificationActions';
import { useNotificationData } from './useNotificationData';

const mark = (isSo: boolean) => (isSo ? '✅' : '❌');
/**
 * Turns a record into text lines: { reminder: 2 } gives "- reminder: 2".
 */
const counts = (entries: Record<string, number>) => Object.entries(entries).map(([name, count]) => `- ${name}: ${count}`);

/**
 * Puts the lines first and the children below them, and either can be left out.
 */
function Section({ title, lines = [], children }: { title: string; lines?: readonly string[]; children?: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text type="header4" accessibilityRole="header">
        {title}
      </Text>
      {lines.map((line) => (
        <Text key={line}>{line}</Text>
      ))}
      {children}
    </View>
  );
}

/** Looks into the app's notification system, for testers and staff. */
export function DebugNotificationsScreen() {
  const { colors } = getTheme();
  const system = useNotificationSystemInstance();
  // Until there is a list, pending counts as empty, so the screen says that nothing is scheduled.
  const { status, pending = [], error, isFetching, reload } = useNotificationData(system);
  // Takes reload, so that the actions can have the data on the screen read again.
  const actions = useNotificationActions(system, reload);
  // The titles also serve as React keys, so they must differ. The calls are wrapped when rendered,
  // which keeps the press event out of the handlers and drops what they return.
  const buttons = [
    { title: 'Inspect Notifications (Console)', run: actions.handleInspectNotifications },
    { title: 'Force Sync Notifications', run: actions.handleSyncNotifications },
    { title: 'Emergency Reset (Clear All)', run: actions.handleEmergencyReset, style: { backgroundColor: colors.orangeRed } },
    { title: 'Refresh Data', run: reload },
  ];
  // An error takes the place of the system status, but the statistics remain if a status is at
  // hand as well. With neither an error nor a status, a message says that none is available, which
  // also covers the time before the first result. The rows of the list alternate by index, and the
  // first, at 0, counts as even.
  return (
    <ScrollView
      testID="debug_notifications"
      style={{ backgroundColor: colors.white }}
      refreshControl={<RefreshControl refreshing={isFetching} onRefresh={reload} />}
    >
      {error && <Text style={[styles.section, { color: colors.carrotRed }]}>{`Error: ${error.message}`}</Text>}
      {!error && !status && <Text style={[styles.section, { color: colors.carrotRed }]}>No system status available</Text>}
      {!error && status && (
        <Section
          title="System Status"
          lines={[
            `Initialized: ${mark(status.initialized)}`,
            'Sync Status:',
            `- Is Syncing: ${mark(status.sync.isSyncing)}`,
            `- Last Sync: ${status.sync.lastSyncTime ?? 'Never'}`,
            `- Permission: ${status.sync.permissionStatus}`,
            `- Min Interval: ${status.sync.minSyncIntervalMs}ms`,
            'Notifications:',
            `- Total: ${status.notifications.total}`,
            `- Upcoming (24h): ${status.notifications.upcoming24h}`,
            `- Past Due: ${status.notifications.pastDue}`,
          ]}
        >
          <TemplateButton
            title="Copy Full Status to Clipboard"
            onPress={() =>
              void copy(JSON.stringify(status, null, 2), 'Copied', 'System status copied to clipboard', 'Failed to copy system status')
            }
          />
        </Section>
      )}
      {status && (
        <Section
          title="Notification Statistics"
          lines={[
            `Total: ${status.notifications.total}`,
            'By Type:',
            ...counts(status.notifications.byType),
            'By Channel:',
            ...counts(status.notifications.byChannel),
          ]}
        />
      )}
      {pending.length === 0 ? (
        <Section title="Scheduled Notifications">
          <Text style={[styles.none, { color: colors.grey }]}>No notifications scheduled</Text>
        </Section>
      ) : (
        <Section title={`Scheduled Notifications (${pending.length})`} lines={['Tap any notification to copy details to clipboard']}>
          {pending.map((info, index) => (
            <PendingNotification key={info.id} info={info} isEven={index % 2 === 0} />
          ))}
        </Section>
      )}
      <Section title="Actions">
        {buttons.map(({ title, run, style }) => (
          <TemplateButton key={title} title={title} style={style} onPress={() => void run()} />
        ))}
      </Section>
    </ScrollView>
  );
}

/**
 * The error and the missing status use the section style too, which lines them up with the
 * sections.
 */
const styles = StyleSheet.create({
  section: { padding: 16, gap: 8 },
  none: { fontStyle: 'italic' },
});
