import { alert } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { Fragment, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { api } from '../../Api';
import { type MessageId, useFormatMessage } from '../../Language';
import { ProfileListItem, Spacer } from '../../Profile/components';
import { LoadingOverlay } from '../../UI/overlays';
import { Text } from '../../UI/text';
import { SilenceNotice } from '../components/SilenceNotice';
import { withNotificationCentre, setReminders } from '../setReminders';
import { NotificationPreferencesManager, type NotificationTypeChoice } from '../system/NotificationPreferencesManager';

const categoryTitles: Partial<Record<string, MessageId>> = {
  reminders: 'notifications.category.reminders',
  content: 'notifications.category.content',
  achievements: 'notifications.category.achievements',
  program: 'notifications.category.program',
};

/** The user chooses which of the server's notifications they want. Each change is saved at once. */
export function NotificationPreferencesScreen() {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const [manager] = useState(() => new NotificationPreferencesManager(api));
  const [types, setTypes] = useState<readonly NotificationTypeChoice[]>([]);
  const [isBusy, setBusy] = useState(true);

  useEffect(() => {
    void manager.initialize().then(() => {
      setTypes(manager.getNotificationTypes());
      setBusy(false);
    });
    // Notifications of a type that was switched off may already be planned, so they are cancelled. Switching it on plans them again.
    return manager.addChangeListener(({ type, enabled }) => {
      void (enabled ? setReminders() : withNotificationCentre(({ cancelNotificationsOfType }) => cancelNotificationsOfType(type)));
    });
  }, [manager]);

  const change = async (save: () => Promise<void>, errorId: MessageId) => {
    setBusy(true);
    try {
      await save();
    } catch {
      alert(formatMessage({ id: '_common.error' }), formatMessage({ id: errorId }));
    }
    setTypes(manager.getNotificationTypes());
    setBusy(false);
  };
  const reset = () => {
    alert(formatMessage({ id: 'notifications.preferences.resetTitle' }), formatMessage({ id: 'notifications.preferences.resetMessage' }), [
      { text: formatMessage({ id: '_common.cancel' }), style: 'cancel' },
      {
        text: formatMessage({ id: '_common.reset' }),
        onPress: () => void change(() => manager.resetToDefaults(), 'notifications.preferences.resetError'),
      },
    ]);
  };

  const categories = [...new Set(types.map(({ category }) => category))];
  return (
    <ScrollView testID="notification_preferences" style={{ backgroundColor: colors.greyBg }}>
      <SilenceNotice />
      <Text style={[styles.description, { color: colors.darkGrey }]}>{formatMessage({ id: 'notifications.preferences.description' })}</Text>
      <Spacer />
      <ProfileListItem
        testID="enable_all_notifications"
        text={formatMessage({ id: 'notifications.preferences.enableAll' })}
        disabled={types.every(({ enabled }) => enabled)}
        onPress={() => void change(manager.enableAll, 'notifications.preferences.toggleAllError')}
      />
      <ProfileListItem
        testID="disable_all_notifications"
        text={formatMessage({ id: 'notifications.preferences.disableAll' })}
        disabled={!types.some(({ enabled }) => enabled)}
        onPress={() => void change(manager.disableAll, 'notifications.preferences.toggleAllError')}
      />
      <ProfileListItem
        testID="reset_notifications"
        hideBottomBorder
        text={formatMessage({ id: 'notifications.preferences.resetToDefaults' })}
        onPress={reset}
      />
      {categories.map((category) => {
        const title = categoryTitles[category];
        const rows = types.filter((info) => info.category === category);
        return (
          <Fragment key={category}>
            <Spacer />
            {title && (
              <Text role="heading" aria-level={2} style={[styles.category, { color: colors.darkGrey, fontFamily: fonts.medium }]}>
                {formatMessage({ id: title })}
              </Text>
            )}
            {rows.map(({ type, name, enabled }, position) => (
              <ProfileListItem
                key={type}
                switchButton
                testID={`notification_type_${type}`}
                text={name}
                value={enabled}
                hideBottomBorder={position === rows.length - 1}
                onPress={() => void change(() => manager.updatePreference(type, !enabled), 'notifications.preferences.updateError')}
              />
            ))}
          </Fragment>
        );
      })}
      <Spacer size="large" />
      <LoadingOverlay loading={isBusy} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  description: { paddingHorizontal: 16, paddingTop: 16, fontSize: 15, lineHeight: 22 },
  category: { paddingHorizontal: 16, paddingBottom: 8, fontSize: 14, lineHeight: 20 },
});
