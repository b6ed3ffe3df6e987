import { getDamagedDatabaseFile, localDatabase } from '@kelvo/database';
import { filter, map } from 'rxjs';

import { type AppAction, type AppEpic, contentLanguageChanged, on, setAppLocale } from '../Effects';

export interface AppState {
  /** The only field that is persisted. */
  previousLocale: string | null;
  /** Whether the content that was downloaded to this device is in another language. */
  localeChanged: boolean;
}

export function appReducer(state: AppState = { previousLocale: null, localeChanged: false }, action: AppAction): AppState {
  return setAppLocale.match(action) ? { previousLocale: action.locale, localeChanged: action.locale !== state.previousLocale } : state;
}

/** Lost content doesn't come back by itself: the time of the last download is stored elsewhere, and the server sends only newer changes. */
const isContentLost = () => getDamagedDatabaseFile() !== null || localDatabase.objects('FoodItemSchema').length === 0;

/** After a language change or a loss of the database, all content must be downloaded again. */
const announceContentLanguageEpic: AppEpic<{ app: AppState }> = (actions, state) =>
  actions.pipe(
    on(setAppLocale),
    filter(() => state.value.app.localeChanged || isContentLost()),
    map(() => contentLanguageChanged()),
  );

export const appEpics = [announceContentLanguageEpic];
