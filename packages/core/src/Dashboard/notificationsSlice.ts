import { type AppAction, defineAction } from '../Effects';

/** What the app announces inside itself. All of it outlives the run. */
export interface NotificationsState {
  /** The user is about to follow a link out of the app and is asked first. */
  leftHealthAppNotificationOpen: boolean;
  externalUrl: string;
}

export interface WithNotifications {
  notifications: NotificationsState;
}

const type = <const Name extends string>(name: Name) => `[notifications] ${name}` as const;

/** Dispatched in place of opening an outside address. */
export const showLeftHealthAppSnack = defineAction(type('SHOW_LEFT_HEALTH_APP_SNACK'), (externalUrl: string) => ({ externalUrl }));
export const hideLeftHealthAppSnack = defineAction(type('HIDE_LEFT_HEALTH_APP_SNACK'));

const initialState: NotificationsState = { leftHealthAppNotificationOpen: false, externalUrl: '' };

export function notifications(state: NotificationsState = initialState, action: AppAction): NotificationsState {
  if (showLeftHealthAppSnack.match(action)) {
    return { ...state, leftHealthAppNotificationOpen: true, externalUrl: action.externalUrl };
  }
  if (hideLeftHealthAppSnack.match(action)) {
    return { ...state, leftHealthAppNotificationOpen: false, externalUrl: '' };
  }
  return state;
}
