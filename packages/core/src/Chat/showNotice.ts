import { type ChatMessage } from '@kelvo/platform/chat';
import { now } from '@kelvo/platform/clock';

import { inBackground } from '../Notifications';
import { getCurrentRoute, ScreenNames } from '../Routes';

const chatScreens = new Set<string | undefined>([ScreenNames.Chats, ScreenNames.Chat]);

/** Tells of a message while the user is elsewhere in the app. One that comes again takes the place of its former notice. */
export function showNotice({ id, roomId, author, type, text }: ChatMessage): void {
  if (chatScreens.has(getCurrentRoute()?.name)) {
    return;
  }
  const notice = { id: String(id), title: author, message: type === 'text' ? text : `(${type})`, date: now(), data: { roomId } };
  void inBackground(async ({ mainNotificationSystem, CHANNEL_ID }) => {
    await mainNotificationSystem.components.scheduler.scheduleNotifications({
      notifications: [notice],
      defaultChannelId: CHANNEL_ID,
      defaultChannelName: 'Chat Notifications',
    });
  });
}
