import { appState } from '@kelvo/platform/appState';
import { type ChatMessage } from '@kelvo/platform/chat';
import { now } from '@kelvo/platform/clock';

import { inBackground } from '../Notifications';
import { getCurrentRoute, ScreenNames } from '../Routes';
import { messageText } from './messageText';

const chatScreens = new Set<string | undefined>([ScreenNames.Chats, ScreenNames.Chat]);

/** Tells of a message while the user can't see the chat. One that comes again takes the place of its former notice. */
export function showNotice(message: ChatMessage): void {
  if (appState.isSeen() && chatScreens.has(getCurrentRoute()?.name)) {
    return;
  }
  const { id, roomId, author } = message;
  const notice = { id: String(id), title: author, message: messageText(message), date: now(), data: { roomId } };
  void inBackground(async ({ mainNotificationSystem, CHANNEL_ID }) => {
    await mainNotificationSystem.components.scheduler.scheduleNotifications({
      notifications: [notice],
      defaultChannelId: CHANNEL_ID,
      defaultChannelName: 'Chat Notifications',
    });
  });
}

/** Who has read them needs no notice of them any more. */
export function removeNotices(messages: readonly ChatMessage[]): void {
  const ids = messages.map(({ id }) => String(id));
  void inBackground(({ mainNotificationSystem }) => mainNotificationSystem.components.scheduler.cancelNotifications(ids));
}
