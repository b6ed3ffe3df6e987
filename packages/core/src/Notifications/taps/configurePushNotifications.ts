import { notifications as phone } from '@kelvo/platform/notifications';

import { NotificationDeepLinkHandler } from '../../Routes';
import { handleNotificationPress } from './handleNotificationPress';

let isListening = false;

/** Handles the tap that started the app, and from now on every further tap on a notification. Repeated calls do nothing. */
export async function configurePushNotifications(): Promise<void> {
  if (isListening) {
    return;
  }
  isListening = true;
  const handler = new NotificationDeepLinkHandler();
  phone.onPress((notification) => void handleNotificationPress(notification, handler));
  const launched = await phone.getInitialNotification();
  if (launched) {
    await handleNotificationPress(launched, handler);
  }
}
