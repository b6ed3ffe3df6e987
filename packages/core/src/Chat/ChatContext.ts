import { type ChatState, type SupportChat } from '@kelvo/platform/chat';
import { createContext, useContext, useEffect, useEffectEvent } from 'react';

interface Connection {
  /** The chat service has recognised the user, so the chat can be used. */
  isReady: boolean;
  /** 0 inactive, 1 connecting, 2 online. */
  state: ChatState;
}

export const ChatContext = createContext<Connection>({ isReady: false, state: 0 });
export const useChatContext = (): Connection => useContext(ChatContext);

interface SupportChatConnection {
  /** `null` until the connection is ready. */
  chat: SupportChat | null;
  /** Reconnects if the client has given up. */
  wake: () => void;
  /** Reconnects in any state. */
  reconnect: () => void;
}

export const SupportChatContext = createContext<SupportChatConnection>({ chat: null, wake: () => undefined, reconnect: () => undefined });

const WAKE_EVERY_MS = 10_000;

/** The connected chat, for the chat screens. While one of them is open, a failed connection is retried every ten seconds. */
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
