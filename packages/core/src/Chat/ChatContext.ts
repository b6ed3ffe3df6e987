import { type ChatState, type SupportChat } from '@kelvo/platform/chat';
import { createContext, useContext, useEffect, useEffectEvent } from 'react';

interface Connection {
  /** The service knows the user. */
  isReady: boolean;
  /** 0 inactive, 1 connecting, 2 online. */
  state: ChatState;
}

export const ChatContext = createContext<Connection>({ isReady: false, state: 0 });
export const useChatContext = (): Connection => useContext(ChatContext);

interface SupportChatConnection {
  /** Nothing until the connection is ready. */
  chat: SupportChat | null;
  /** Connects anew if the connection has given up. */
  wake: () => void;
  /** Connects anew whatever the connection does. */
  reconnect: () => void;
}

export const SupportChatContext = createContext<SupportChatConnection>({ chat: null, wake: () => undefined, reconnect: () => undefined });

const WAKE_EVERY_MS = 10_000;

/** What the chat's own screens work with. While one is open, it doesn't stay empty because the server was away at the sign-in. */
export function useSupportChat(): SupportChat | null {
  const { chat, wake } = useContext(SupportChatContext);
  const tryAgain = useEffectEvent(wake);
  useEffect(() => {
    tryAgain();
    const timer = setInterval(tryAgain, WAKE_EVERY_MS);
    return () => {
      clearInterval(timer);
    };
  }, []);
  return chat;
}
