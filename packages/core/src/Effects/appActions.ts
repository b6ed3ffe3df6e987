import { type TrackingData } from '@kelvo/database';

import { defineAction } from './actions';

/** Actions that concern the whole app. Many features listen to them. */
export const AppActionTypes = {
  APP_HAS_COME_FOREGROUND: '[app] APP_HAS_COME_FOREGROUND',
  APP_OPENED: '[app] APP_OPENED',
  SET_APP_LOCALE: '[app] SET_APP_LOCALE',
} as const;

export const appHasComeForeground = defineAction(AppActionTypes.APP_HAS_COME_FOREGROUND);
export const appOpened = defineAction(AppActionTypes.APP_OPENED);
export const setAppLocale = defineAction(AppActionTypes.SET_APP_LOCALE, (locale: string) => ({ locale }));

/** All content must be downloaded again, usually in a new language: the slices forget when they last fetched it. */
export const contentLanguageChanged = defineAction('[app] CONTENT_LANGUAGE_CHANGED');

/**
 * Another user has signed in on this device. Their records, files and keys are already in place. `waiting` holds the slice fields that were
 * kept for them on this device, by the name of the slice.
 */
export const userChanged = defineAction('[app] USER_CHANGED', (waiting: Readonly<Record<string, object>>) => ({ waiting }));

/** The app has started with a valid session, or a sign-in is complete. Starts the background syncs. */
export const authenticateSuccess = defineAction('[auth] AUTHENTICATE_SUCCESS');

/** Journal entries were saved on disk. Defined here to avoid a circular import: `Account` listens to it and is imported by `Tracking`. */
export const saveTrackingDataSuccessActionCreator = defineAction(
  '[tracking] SAVE_TRACKING_DATA_SUCCESS',
  (trackingDataToPost: readonly TrackingData[], isPhotoMissing = false) => ({ trackingDataToPost, isPhotoMissing }),
);
