import { appState } from '@kelvo/platform/appState';
import { type ChatMessage } from '@kelvo/platform/chat';
import { now } from '@kelvo/platform/clock';

import { withNotificationCentre } from '../Notifications';
import { getCurrentRoute, ScreenNames } from '../Routes';
import { messageText } from './messageText';

const chatScreens = new Set<string | undefined>([ScreenNames.Chats, ScreenNames.Chat]);

/** Shows a notification for a message, unless the user can see the chat. A repeated message replaces its earlier notification. */
export function showMessageNotification(message: ChatMessage): void {
  if (appState.isSeen() && chatScreens.has(getCurrentRoute()?.name)) {
    return;
  }
  const { id, roomId, author } = message;
  const notice = { id: String(id), title: author, message: messageText(message), date: now(), data: { roomId } };
  void withNotificationCentre(async ({ mainNotificationSystem, CHANNEL_ID }) => {
    await mainNotificationSystem.components.scheduler.scheduleNotifications({
      notifications: [notice],
      defaultChannelId: CHANNEL_ID,
      defaultChannelName: 'Chat Notifications',
    });
  });
}

/** Removes the notifications of messages that the user has read. */
export function removeMessageNotifications(messages: readonly ChatMessage[]): void {
  const ids = messages.map(({ id }) => String(id));
  void withNotificationCentre(({ mainNotificationSystem }) => mainNotificationSystem.components.scheduler.cancelNotifications(ids));
}
