import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ChatInitialImage } from '../../Images/Chat';
import { useFormatMessage } from '../../Language';
import { TemplateButton } from '../../UI/buttons';
import { useInsets } from '../../UI/layouts';
import { Text } from '../../UI/text';

/** Invites the user to write their first message. */
export function ChatInitialScreen({ onPress }: { onPress: () => void }) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const { bottom } = useInsets();
  return (
    <View style={[styles.page, { backgroundColor: colors.white, paddingBottom: bottom }]}>
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <ChatInitialImage width="100%" style={styles.image} />
        <Text type="header3" role="heading" aria-level={2} style={styles.centred}>
          {formatMessage({ id: 'chat.initial.title' })}
        </Text>
        <Text style={styles.centred}>{formatMessage({ id: 'chat.initial.text' })}</Text>
      </ScrollView>
      <View style={styles.button}>
        <TemplateButton title={formatMessage({ id: 'chat.initial.buttonText' })} testID="endScreen_next" onPress={onPress} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: 24 },
  image: { marginVertical: 16 },
  centred: { textAlign: 'center', marginHorizontal: 24 },
  button: { padding: 16 },
});
