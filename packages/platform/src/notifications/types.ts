/** A notification of the phone. The app gets `data` back when the user taps it. */
export interface LocalNotification {
  /** A new notification replaces the one with the same id. */
  id: string;
  title: string;
  body: string;
  data?: Readonly<Record<string, string>>;
  android?: {
    channelId: string;
    smallIcon?: string;
    largeIcon?: string;
    color?: string;
    tag?: string;
    group?: string;
    groupSummary?: boolean;
    ongoing?: boolean;
    autoCancel?: boolean;
    actions?: readonly { title: string; pressAction: { id: string } }[];
    style?: { bigText: string };
  };
  ios?: { categoryId?: string; sound?: string; critical?: boolean };
}

export interface PlannedNotification {
  notification: LocalNotification;
  trigger: { timestamp: number; allowWhileIdle?: boolean };
}

export interface NotificationChannel {
  id: string;
  name: string;
  description?: string;
  importance: 'high';
  vibration: boolean;
  sound: string;
}

export type PermissionAnswer = 'granted' | 'denied' | 'blocked' | 'unavailable' | 'limited';
