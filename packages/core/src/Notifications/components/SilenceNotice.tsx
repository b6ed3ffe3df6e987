import { notifications, type PermissionAnswer } from '@kelvo/platform/notifications';
import { getTheme } from '@kelvo/theme';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type MessageId, useFormatMessage } from '../../Language';
import { Icon } from '../../UI/icons';
import { Text } from '../../UI/text';
import { useAppState } from '../useAppState';

const reasons: Partial<Record<PermissionAnswer, MessageId>> = {
  blocked: 'notifications.refused',
  unavailable: 'notifications.unavailable',
};

/** Stands above notification settings and explains why no notifications can appear. If they can, it shows the optional `otherwise`. */
export function SilenceNotice({ style, otherwise }: { style?: StyleProp<ViewStyle>; otherwise?: MessageId }) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const [answer, setAnswer] = useState<PermissionAnswer>();
  const ask = () => void notifications.checkPermission().then(setAnswer);
  useEffect(ask, []);
  useAppState({ onForeground: ask }); // the user may have changed the permission in the settings
  const reason = answer && (reasons[answer] ?? otherwise);
  return reason ? (
    <View testID="silence_notice" style={[styles.notice, { backgroundColor: colors.white }, style]}>
      <Icon name="info" size={20} color={colors.darkGrey} />
      <Text style={[styles.text, { color: colors.black }]}>{formatMessage({ id: reason })}</Text>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  notice: { flexDirection: 'row', gap: 12, margin: 16, padding: 16, borderRadius: 12 },
  text: { flex: 1, fontSize: 15, lineHeight: 22 },
});
