import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ChatOverlayPattern, ChatPersonOne, ChatPersonThree, ChatPersonTwo } from '../../Images/Chat';
import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';

/** Introduces the support team. Shown only while the chat has no messages. */
export function ChatOverlay() {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const white = { color: colors.white };
  return (
    <ScrollView style={[styles.panel, { backgroundColor: colors.primary }]} contentContainerStyle={styles.content}>
      <Text type="header3" role="heading" aria-level={2} style={[styles.text, white]}>
        {formatMessage({ id: 'chat.overlay.title' })}
      </Text>
      <View style={styles.team}>
        <ChatOverlayPattern width="100%" height="100%" preserveAspectRatio="xMidYMid slice" style={StyleSheet.absoluteFill} />
        <ChatPersonOne />
        <ChatPersonTwo />
        <ChatPersonThree />
      </View>
      <Text style={[styles.text, white, { fontFamily: fonts.semibold }]}>{formatMessage({ id: 'chat.overlay.header' })}</Text>
      <Text style={[styles.text, white]}>{formatMessage({ id: 'chat.overlay.text' })}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 0, maxHeight: 360 },
  content: { paddingTop: 8, paddingBottom: 24 },
  text: { textAlign: 'center', marginHorizontal: 24 },
  team: { height: 100, marginVertical: 12, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
});
