import { alert } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput as PlatformTextInput, View } from 'react-native';

import { SendIcon } from '../../Images/Chat';
import { useFormatMessage } from '../../Language';
import { TemplateTouchable } from '../../UI/buttons';
import { TextInput, useUnsavedText } from '../../UI/forms';
import { Text } from '../../UI/text';

const LONGEST = 4096;

interface MessageFormProps {
  /** Whether the room has this message already. */
  isSent: (text: string) => boolean;
  postMessage: (message: { text: string }) => Promise<void>;
  onFocus?: () => void;
  onBlur?: () => void;
}

/** The field for a new message. Text that could not be sent stays in the field. */
export function MessageForm({ isSent, postMessage, onFocus, onBlur }: MessageFormProps) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const field = useRef<PlatformTextInput>(null);
  const [text, setText] = useState('');
  const [isSending, setSending] = useState(false);
  // Keeps a draft when the user leaves the chat, for example to look something up. If they leave right after sending, the sent text may
  // still be kept as a draft: `isSent` filters it out.
  useUnsavedText('chat', text, (kept) => !isSent(kept) && setText(kept), true);

  const send = async () => {
    if (!text) {
      return;
    }
    setSending(true);
    try {
      await postMessage({ text });
      // Keeps what the user has typed while the message was being sent.
      setText((now) => (now.startsWith(text) ? now.slice(text.length) : now));
      field.current?.blur();
    } catch {
      alert(formatMessage({ id: 'chat.notSent' }), formatMessage({ id: '_common.checkNetworkExplanation' }));
    } finally {
      setSending(false);
    }
  };

  const placeholder = formatMessage({ id: 'chat.typeSomething' });
  return (
    <View style={[styles.bar, { backgroundColor: colors.white, borderColor: colors.skeleton }]}>
      <View style={styles.field}>
        {/* An invisible copy of the text gives the field its height: browsers don't grow a text field by themselves. */}
        <Text aria-hidden numberOfLines={5} style={[styles.text, styles.measure]}>{`${text}\u200B`}</Text>
        <TextInput
          ref={field}
          multiline
          maxLength={LONGEST}
          value={text}
          onChangeText={setText}
          onFocus={onFocus}
          onBlur={onBlur}
          placeholder={placeholder}
          accessibilityLabel={placeholder.trim()}
          testID="chatInput"
          style={[StyleSheet.absoluteFill, styles.text]}
        />
      </View>
      <TemplateTouchable
        accessibilityLabel={formatMessage({ id: 'chat.send' })}
        testID="chatSendBtn"
        disabled={isSending}
        onPress={() => void send()}
      >
        <SendIcon opacity={isSending ? 0.4 : 1} />
      </TemplateTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', gap: 12, padding: 12, borderTopWidth: 1 },
  field: { flex: 1 },
  text: { marginBottom: 0, paddingHorizontal: 16, paddingVertical: 10, borderWidth: 1, borderRadius: 12, letterSpacing: 0 },
  measure: { opacity: 0 },
});
