import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { closesKeyboard, PrimaryStatusBar, useInsets, useKeyboardHeight } from '../../UI/layouts';
import { ChatHeader } from '../components/ChatHeader';
import { ChatOverlay } from '../components/ChatOverlay';
import { ChatWaiting } from '../components/ChatWaiting';
import { MessageForm } from '../components/MessageForm';
import { MessageList } from '../components/MessageList';
import { useRoom } from '../hooks/useRoom';

/** The chat with the support team. */
export function Chat() {
  const navigation = useNavigation();
  const { bottom } = useInsets();
  const keyboardHeight = useKeyboardHeight();
  const { room, messages } = useRoom();
  return (
    <View {...closesKeyboard} style={[styles.page, { paddingBottom: Math.max(bottom, keyboardHeight) }]}>
      <PrimaryStatusBar />
      <ChatHeader nutri="Kelvo" onBackButtonPress={() => navigation.goBack()} />
      {messages ? (
        <>
          {messages.length === 0 && <ChatOverlay />}
          <MessageList messages={messages} loadEarlier={room?.loadEarlier} />
          <MessageForm
            isSent={(text) => messages.findLast(({ isOwn }) => isOwn)?.text.trim() === text.trim()}
            postMessage={async ({ text }) => {
              if (!room) {
                throw new Error('The chat is not connected.');
              }
              await room.send(text);
            }}
          />
        </>
      ) : (
        <ChatWaiting />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } });
