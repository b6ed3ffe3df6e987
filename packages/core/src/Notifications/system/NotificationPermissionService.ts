import { notifications } from '@kelvo/platform/notifications';

const known = ['granted', 'denied', 'blocked', 'unavailable'] as const;
type PermissionStatus = (typeof known)[number] | 'unknown';

export interface PermissionRequestResult {
  status: PermissionStatus;
  can_schedule: boolean;
  should_show_settings_prompt: boolean;
}

const statusOf = (answer: string): PermissionStatus => known.find((status) => status === answer) ?? 'unknown';

export class NotificationPermissionService {
  async getStatus(): Promise<PermissionStatus> {
    return notifications.checkPermission().then(statusOf, () => 'unknown');
  }

  /** May never resolve: browsers show the request only after the user's next touch. */
  async request(): Promise<PermissionRequestResult> {
    const status = await notifications.requestPermission().then(statusOf, (): PermissionStatus => 'unknown');
    return { status, can_schedule: status === 'granted', should_show_settings_prompt: status === 'denied' || status === 'blocked' };
  }
}
