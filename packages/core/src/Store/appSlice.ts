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

const announceContentLanguageEpic: AppEpic<{ app: AppState }> = (actions, state) =>
  actions.pipe(
    on(setAppLocale),
    filter(() => state.value.app.localeChanged),
    map(() => contentLanguageChanged()),
  );

export const appEpics = [announceContentLanguageEpic];
