import { nowMs } from '@kelvo/platform/clock';

import { type AppAction, defineAction } from '../Effects';

export type AlertType = 'info' | 'warn' | 'error' | 'success';

export interface CommonNotification {
  alertType: AlertType;
  title: string;
  message: string;
  trackingTimestamp: number;
}

/** Messages that are shown inside the app, not by the system. */
export interface NotificationsState {
  /** Ids of the achievements that the user has reached. */
  completedAchievements: readonly string[];
  /** Ids of the reached achievements that are still to be announced, the next one first. */
  pendingAchievementNotifications: readonly string[];
  commonNotification: CommonNotification | null;
  lastTrackingNotificationTimestamp: number | null;
  lastFavouriteMealItemNotificationTimestamp: number | null;
  favoriteMealItemNotificationType: 'create' | 'update' | null;
  /** Whether the user is being asked if they want to leave the app for an external link. */
  leftHealthAppNotificationOpen: boolean;
  externalUrl: string;
}

export interface WithNotifications {
  notifications: NotificationsState;
}

const type = <const Name extends string>(name: Name) => `[notifications] ${name}` as const;

/** Shows a message that drops down from the top for some seconds. */
export const setCommonNotification = defineAction(
  type('COMMON_NOTIFICATION'),
  (alertType: AlertType, title: string, message: string): CommonNotification => ({
    alertType,
    title,
    message,
    trackingTimestamp: nowMs(),
  }),
);
export const loadCompletedAchievementsInitActionCreator = defineAction(type('LOAD_COMPLETED_ACHIEVEMENTS_INIT'));
export const loadCompletedAchievementsSuccessActionCreator = defineAction(
  type('LOAD_COMPLETED_ACHIEVEMENTS_SUCCESS'),
  (completedAchievements: readonly string[]) => ({ completedAchievements }),
);
/** Adds reached achievements. New ones are announced. */
export const updateCompletedAchievementsActionCreator = defineAction(
  type('UPDATE_COMPLETED_ACHIEVEMENTS'),
  (completedAchievements: readonly string[]) => ({ completedAchievements }),
);
/** Adds the achievements of a journal that was restored from the server. They aren't announced: the user earned them long ago. */
export const restoreCompletedAchievementsActionCreator = defineAction(
  type('RESTORE_COMPLETED_ACHIEVEMENTS'),
  (completedAchievements: readonly string[]) => ({ completedAchievements }),
);
export const shiftAchievementsNotificationActionCreator = defineAction(type('SHIFT_ACHIEVEMENTS_NOTIFICATION'));
export const updateLastTrackingNotificationTimestamp = defineAction(type('UPDATE_LAST_TRACKING_NOTIFICATION_TIMESTAMP'), () => ({
  timestamp: nowMs(),
}));
export const updateLastFavouriteMealItemNotificationTimestamp = defineAction(
  type('UPDATE_LAST_FAVOURITE_MEAL_ITEM_NOTIFICATION_TIMESTAMP'),
  (operation: 'create' | 'update') => ({ operation, timestamp: nowMs() }),
);
/** Dispatched instead of opening an external URL: the user is asked first. */
export const showLeftHealthAppSnack = defineAction(type('SHOW_LEFT_HEALTH_APP_SNACK'), (externalUrl: string) => ({ externalUrl }));
export const hideLeftHealthAppSnack = defineAction(type('HIDE_LEFT_HEALTH_APP_SNACK'));

const initialState: NotificationsState = {
  completedAchievements: [],
  pendingAchievementNotifications: [],
  commonNotification: null,
  lastTrackingNotificationTimestamp: null,
  lastFavouriteMealItemNotificationTimestamp: null,
  favoriteMealItemNotificationType: null,
  leftHealthAppNotificationOpen: false,
  externalUrl: '',
};

export function notifications(state: NotificationsState = initialState, action: AppAction): NotificationsState {
  const isReached = loadCompletedAchievementsSuccessActionCreator.match(action) || restoreCompletedAchievementsActionCreator.match(action);
  if (isReached || updateCompletedAchievementsActionCreator.match(action)) {
    const known = new Set(state.completedAchievements);
    const news = [...new Set(action.completedAchievements)].filter((id) => !known.has(id));
    if (news.length === 0) {
      return state;
    }
    const pending = isReached ? state.pendingAchievementNotifications : [...state.pendingAchievementNotifications, ...news];
    return { ...state, completedAchievements: [...known, ...news], pendingAchievementNotifications: pending };
  }
  if (shiftAchievementsNotificationActionCreator.match(action)) {
    return { ...state, pendingAchievementNotifications: state.pendingAchievementNotifications.slice(1) };
  }
  if (setCommonNotification.match(action)) {
    const { alertType, title, message, trackingTimestamp } = action;
    return { ...state, commonNotification: { alertType, title, message, trackingTimestamp } };
  }
  if (updateLastTrackingNotificationTimestamp.match(action)) {
    return { ...state, lastTrackingNotificationTimestamp: action.timestamp };
  }
  if (updateLastFavouriteMealItemNotificationTimestamp.match(action)) {
    return {
      ...state,
      lastFavouriteMealItemNotificationTimestamp: action.timestamp,
      favoriteMealItemNotificationType: action.operation,
    };
  }
  if (showLeftHealthAppSnack.match(action)) {
    return { ...state, leftHealthAppNotificationOpen: true, externalUrl: action.externalUrl };
  }
  if (hideLeftHealthAppSnack.match(action)) {
    return { ...state, leftHealthAppNotificationOpen: false, externalUrl: '' };
  }
  return state;
}
