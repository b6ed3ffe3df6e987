import { notifications as phone } from '@kelvo/platform/notifications';

import { NotificationDeepLinkHandler } from '../../Routes';
import { handleNotificationPress } from './handleNotificationPress';

let isListening = false;

/** Taps lead into the app from now on, each once: that which started the app, and those to come. */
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
