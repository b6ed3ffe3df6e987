import { type ChatState, type SupportChat } from '@kelvo/platform/chat';
import { createContext, useContext } from 'react';

interface Connection {
  /** The service knows the user. */
  isReady: boolean;
  /** 0 inactive, 1 connecting, 2 online. */
  state: ChatState;
}

export const ChatContext = createContext<Connection>({ isReady: false, state: 0 });
export const useChatContext = (): Connection => useContext(ChatContext);

/** What the chat's own screens work with; nothing until the connection is ready. */
export const SupportChatContext = createContext<SupportChat | null>(null);
