import { type InboxItem } from '@kelvo/platform/chat';
import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';

import { KelvoAvatar } from '../../Images/Chat';
import { useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { chatColors } from '../chatColors';
import { useSupportChat } from '../ChatContext';
import { ChatHeader } from '../components/ChatHeader';
import { ChatInitialScreen } from '../components/ChatInitialScreen';
import { ChatPreview } from '../components/ChatPreview';
import { ChatWaiting } from '../components/ChatWaiting';
import { messageText } from '../messageText';

/** The user's chats with the support team. Without any message yet, invites the user to write one. */
export function Chats() {
  const navigation = useNavigation();
  const formatMessage = useFormatMessage();
  const chat = useSupportChat();
  const [items, setItems] = useState<readonly InboxItem[]>();
  useEffect(() => chat?.watchInbox(setItems), [chat]);

  const open = (id: number) => navigation.dispatch(StackActions.push(ScreenNames.Chat, { id }));
  const isSilent = items?.every(({ last }) => last === null);
  return (
    <View style={styles.page}>
      {useIsFocused() && <StatusBar barStyle="dark-content" translucent={false} backgroundColor={chatColors.paper} />}
      <ChatHeader
        theme="light"
        title={formatMessage({ id: 'chat.chats' })}
        onBackButtonPress={() => navigation.dispatch(StackActions.pop())}
      />
      {!items ? (
        <ChatWaiting />
      ) : isSilent ? (
        <ChatInitialScreen onPress={() => open(0)} />
      ) : (
        <ScrollView style={styles.page}>
          {items.map(
            ({ roomId, last, isNew }) =>
              last && (
                <ChatPreview
                  key={roomId}
                  id={roomId}
                  title="Kelvo"
                  avatar={<KelvoAvatar />}
                  message={messageText(last)}
                  sentAt={last.sentAt}
                  isNew={isNew}
                  onPress={open}
                />
              ),
          )}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } });
