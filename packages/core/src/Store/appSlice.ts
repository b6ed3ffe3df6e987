import { getDamagedDatabaseFile, localDatabase } from '@kelvo/database';
import { filter, map } from 'rxjs';

import { type AppAction, type AppEpic, contentLanguageChanged, on, setAppLocale } from '../Effects';

export interface AppState {
  /** The only field that outlives the run. */
  previousLocale: string | null;
  /** The server's content on this device is in another language. */
  localeChanged: boolean;
}

export function appReducer(state: AppState = { previousLocale: null, localeChanged: false }, action: AppAction): AppState {
  return setAppLocale.match(action) ? { previousLocale: action.locale, localeChanged: action.locale !== state.previousLocale } : state;
}

/** The server sends only what has changed since the last download, and when that was is stored elsewhere. */
const isContentLost = () => getDamagedDatabaseFile() !== null || localDatabase.objects('FoodItemSchema').length === 0;

/** What was lost with a damaged journal has to come again as a whole, just as in another language. */
const announceContentLanguageEpic: AppEpic<{ app: AppState }> = (actions, state) =>
  actions.pipe(
    on(setAppLocale),
    filter(() => state.value.app.localeChanged || isContentLost()),
    map(() => contentLanguageChanged()),
  );

export const appEpics = [announceContentLanguageEpic];
