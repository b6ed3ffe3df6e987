import { apiConfig } from '@kelvo/app-config/constants';
import { appState } from '@kelvo/platform/appState';
import { type ChatState, connectChat, type SupportChat } from '@kelvo/platform/chat';
import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';

import { useTwoFactorAuthContext } from '../Account';
import { isSessionRefused, obtainKabelwerkToken } from '../Api';
import { ChatContext, SupportChatContext } from './ChatContext';
import { showMessageNotification } from './messageNotifications';

/** Keeps the support chat connected for as long as the user is inside the app. */
export function ChatProvider({ children }: { children?: ReactNode }) {
  const nickname = useTwoFactorAuthContext().userMetaData?.nickname || undefined;
  const [chat, setChat] = useState<SupportChat | null>(null);
  const [state, setState] = useState<ChatState>(0);
  const [tries, setTries] = useState(0);

  useEffect(() => {
    const leave = new AbortController();
    const getToken = async () => {
      try {
        return (await obtainKabelwerkToken()).data.token;
      } catch (error) {
        if (isSessionRefused(error)) {
          leave.abort(); // otherwise the client would keep requesting a token
        }
        throw error;
      }
    };
    connectChat({
      url: apiConfig.kabelwerkUrl,
      getToken,
      userName: nickname,
      onNotice: showMessageNotification,
      onState: setState,
      signal: leave.signal,
    }).then(setChat, () => undefined); // retried when the user returns to the app or opens the chat
    return () => {
      leave.abort();
      setChat(null);
    };
  }, [nickname, tries]);

  const reconnect = useCallback(() => {
    setTries((made) => made + 1);
  }, []);
  const wake = useCallback(() => {
    if (state === 0) {
      reconnect();
    }
  }, [state, reconnect]);
  useEffect(() => appState.onChange((now) => now === 'active' && wake()), [wake]);

  // In state 0 the client has given up and can't be used any more.
  const live = state === 0 ? null : chat;
  const connection = useMemo(() => ({ isReady: live !== null, state }), [live, state]);
  const support = useMemo(() => ({ chat: live, wake, reconnect }), [live, wake, reconnect]);
  return (
    <ChatContext.Provider value={connection}>
      <SupportChatContext.Provider value={support}>{children}</SupportChatContext.Provider>
    </ChatContext.Provider>
  );
}
