import { fireEvent } from '@kelvo/analytics';
import { type LocalNotification } from '@kelvo/platform/notifications';

import { isSignInComplete, type NotificationDeepLinkHandler, openChatRoom, storePendingDeepLink } from '../../Routes';

function fieldsOf(json = ''): object {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === 'object' && value !== null && !Array.isArray(value) ? value : {};
  } catch {
    return {};
  }
}

/** Opens the page that the tapped notification links to. A plain reminder has no link: its tap only opens the app. */
export async function handleNotificationPress(
  { id, data = {} }: Pick<LocalNotification, 'id' | 'data'>,
  handler: NotificationDeepLinkHandler,
): Promise<void> {
  const { deep_link, roomId, type, plan_item_id, metadata } = data;
  const params = {
    notification_id: id || plan_item_id || 'unknown',
    notification_type: type || 'unknown',
    deep_link: deep_link ?? null,
    platform: 'android',
  };
  fireEvent({ name: 'notification:clicked', params }).catch(() => undefined);
  if ((deep_link || roomId) && !isSignInComplete()) {
    await storePendingDeepLink(deep_link || 'kelvo://chat'); // opened after the sign-in
  } else if (deep_link) {
    await handler.handleNotificationDeepLink({
      url: deep_link,
      notification_id: plan_item_id || 'unknown',
      metadata: fieldsOf(metadata),
    });
  } else if (roomId) {
    openChatRoom(roomId);
  }
}
