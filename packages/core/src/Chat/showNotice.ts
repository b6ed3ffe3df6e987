import { type ChatMessage } from '@kelvo/platform/chat';
import { now } from '@kelvo/platform/clock';

import { inBackground } from '../Notifications';
import { getCurrentRoute, ScreenNames } from '../Routes';
import { messageText } from './messageText';

const chatScreens = new Set<string | undefined>([ScreenNames.Chats, ScreenNames.Chat]);

/** Tells of a message while the user is elsewhere in the app. One that comes again takes the place of its former notice. */
export function showNotice(message: ChatMessage): void {
  if (chatScreens.has(getCurrentRoute()?.name)) {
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
