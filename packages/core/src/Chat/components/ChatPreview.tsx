import { capitalize } from '@kelvo/app-config/texts';
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SentCheckMark } from '../../Images/Chat';
import { useIntl } from '../../Language';
import { TemplateTouchable } from '../../UI/buttons';
import { Text } from '../../UI/text';

const LONGEST = 80;

function shortened(text: string): string {
  const characters = [...text];
  return characters.length > LONGEST ? `${characters.slice(0, LONGEST - 3).join('')}...` : text;
}

interface ChatPreviewProps {
  id: number;
  title: string;
  avatar?: ReactNode;
  message: string;
  sentAt: Date;
  onPress: (id: number) => void;
  isNew: boolean;
}

/** A row of the inbox. */
export function ChatPreview({ id, title, avatar, message, sentAt, onPress, isNew }: ChatPreviewProps) {
  const { colors, fonts } = getTheme();
  const { formatTime } = useIntl();
  return (
    <TemplateTouchable
      testID={`chatPreview_${id}`}
      onPress={() => onPress(id)}
      style={[styles.row, { backgroundColor: isNew ? `${colors.primary}40` : colors.white, borderColor: colors.skeleton }]}
    >
      <View style={[styles.avatar, { backgroundColor: colors.mediumGrey }]}>{avatar}</View>
      <View style={styles.text}>
        <Text style={{ color: colors.black, fontFamily: fonts.semibold }}>{capitalize(title)}</Text>
        <Text type="small" style={{ color: colors.black }}>
          {shortened(message)}
        </Text>
        <Text type="small">{formatTime(sentAt, { timeStyle: 'short' })}</Text>
      </View>
      <View style={styles.corner}>
        {isNew ? <View testID="chatPreview_new" style={[styles.dot, { backgroundColor: colors.primary }]} /> : <SentCheckMark />}
      </View>
    </TemplateTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: 16, borderBottomWidth: 1 },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  text: { flex: 1, marginLeft: 12, marginRight: 24 },
  corner: { position: 'absolute', top: 12, right: 12 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
