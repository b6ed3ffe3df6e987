import { type ChatMessage, type ChatRoom } from '@kelvo/platform/chat';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { getUserGroups } from '../../Account';
import { useIsSeen } from '../../Notifications';
import { useSupportChat } from '../ChatContext';
import { roomAttributes } from '../roomAttributes';
import { removeNotices } from '../showNotice';

const ignored = () => undefined;

/** The user's room. What it held stays while the connection is renewed. */
export function useRoom() {
  const chat = useSupportChat();
  // As text: the same groups come in a new list with each update of the account.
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
    room?.markRead().catch(ignored); // the next message marks this one, too
    removeNotices(messages ?? []);
  });
  useEffect(() => {
    if (isSeen) {
      markRead();
    }
  }, [room, lastId, isSeen]);

  return { room, messages };
}
