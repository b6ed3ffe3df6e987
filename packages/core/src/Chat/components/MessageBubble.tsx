import { type ChatMessage } from '@kelvo/platform/chat';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../Language';
import { ScreenReaderText, Text } from '../../UI/text';
import { chatColors } from '../chatColors';
import { messageText } from '../messageText';

const timeOf = (date: Date) => date.toTimeString().slice(0, 5);

export function MessageBubble({ message }: { message: ChatMessage }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const { author, isOwn, sentAt } = message;
  return (
    <View style={[styles.bubble, isOwn ? styles.own : styles.theirs]}>
      <ScreenReaderText>{isOwn ? formatMessage({ id: 'chat.you' }) : author}</ScreenReaderText>
      <Text style={[styles.text, { color: colors.blueBerry }]}>{messageText(message)}</Text>
      <Text style={[styles.time, { color: colors.primary }]}>{timeOf(sentAt)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { maxWidth: '80%', borderRadius: 12, paddingHorizontal: 12, paddingVertical: 8, marginBottom: 8 },
  own: { alignSelf: 'flex-end', backgroundColor: chatColors.own },
  theirs: { alignSelf: 'flex-start', backgroundColor: chatColors.theirs },
  text: { fontSize: 16, lineHeight: 24 },
  time: { fontSize: 12, lineHeight: 16, textAlign: 'right' },
});
