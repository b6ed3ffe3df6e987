import { type ChatMessage, type ChatRoom } from '@kelvo/platform/chat';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { getUserGroups } from '../../Account';
import { useIsSeen } from '../../Notifications';
import { useSupportChat } from '../ChatContext';
import { roomAttributes } from '../roomAttributes';
import { removeMessageNotifications } from '../messageNotifications';

const ignored = () => undefined;

/** Opens the user's chat room. Its messages stay visible during a reconnect. */
export function useRoom() {
  const chat = useSupportChat();
  // Serialised, because each update of the account brings a new array, and the effect below would reopen the room for the same groups.
  const attributes = JSON.stringify(roomAttributes(useSelector(getUserGroups)));
  const isSeen = useIsSeen();
  const [room, setRoom] = useState<ChatRoom | null>(null);
  const [messages, setMessages] = useState<readonly ChatMessage[]>();

  useEffect(() => {
    const opened = chat?.openRoom({
      onReady: () => {
        setRoom(opened ?? null);
        opened?.setAttributes(JSON.parse(attributes) as Record<string, boolean>).catch(ignored);
      },
      onMessages: setMessages,
    });
    return () => {
      opened?.close();
      setRoom(null);
    };
  }, [chat, attributes]);

  const lastId = messages?.at(-1)?.id;
  const markRead = useEffectEvent(() => {
    room?.markRead().catch(ignored); // the next call also covers these messages
    removeMessageNotifications(messages ?? []);
  });
  useEffect(() => {
    if (isSeen) {
      markRead();
    }
  }, [room, lastId, isSeen]);

  return { room, messages };
}
