import { type TrackingData } from '@kelvo/database';

import { defineAction } from './actions';

/** Signals of the app as a whole, which many features listen to. */
export const AppActionTypes = {
  APP_HAS_COME_FOREGROUND: '[app] APP_HAS_COME_FOREGROUND',
  APP_OPENED: '[app] APP_OPENED',
  SET_APP_LOCALE: '[app] SET_APP_LOCALE',
} as const;

export const appHasComeForeground = defineAction(AppActionTypes.APP_HAS_COME_FOREGROUND);
export const appOpened = defineAction(AppActionTypes.APP_OPENED);
export const setAppLocale = defineAction(AppActionTypes.SET_APP_LOCALE, (locale: string) => ({ locale }));

/** What the server sent in the old language is fetched again, whole: the slices forget when they last asked. */
export const contentLanguageChanged = defineAction('[app] CONTENT_LANGUAGE_CHANGED');

/**
 * Somebody else has signed in on this device. His records, files and keys are in place; `waiting` holds the fields that waited for
 * him, by slice.
 */
export const userChanged = defineAction('[app] USER_CHANGED', (waiting: Readonly<Record<string, object>>) => ({ waiting }));

/** A signed-in start, or the end of a sign-in: the background syncs begin. */
export const authenticateSuccess = defineAction('[auth] AUTHENTICATE_SUCCESS');

/** Entries of the journal are on the disk. Many features learn from them, and the journal asks some of these. */
export const saveTrackingDataSuccessActionCreator = defineAction(
  '[tracking] SAVE_TRACKING_DATA_SUCCESS',
  (trackingDataToPost: readonly TrackingData[], isPhotoMissing = false) => ({ trackingDataToPost, isPhotoMissing }),
);
