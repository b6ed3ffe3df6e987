import { combineReducers, type Reducer } from 'redux';

import { accountInfoReducer, accountRestoration, auth, authEmailPasswordReducer } from '../Account';
import { notifications } from '../Dashboard';
import { type AppAction, userChanged } from '../Effects';
import { foodItems } from '../FoodDatabase';
import { overviews } from '../Overviews';
import { tracking } from '../Tracking';
import { appReducer } from './appSlice';
import { persisted } from './persistence';

/** Starts anew when somebody else has signed in. */
const personal =
  <State>(reducer: Reducer<State, AppAction>): Reducer<State, AppAction> =>
  (state, action) =>
    reducer(userChanged.match(action) ? undefined : state, action);

/** The features' slices: one line each. A name behind a slice is a field that outlives the run. */
export const rootReducer = combineReducers({
  auth: persisted('auth', personal(auth), ['previousCountryCode']),
  authEmailPassword: authEmailPasswordReducer,
  // Installed apps hold the program under this key.
  accountInfo: persisted('prescription', personal(accountInfoReducer), ['programType', 'changedFields']),
  tracking: personal(tracking),
  overviews: personal(overviews),
  accountRestoration: personal(accountRestoration),
  foodItems: persisted('foodItems', foodItems, ['timestamp', 'filtersLastFetchedTimestamp']),
  notifications: persisted('notifications', personal(notifications)),
  app: persisted('app', appReducer, ['previousLocale']),
});

export type RootState = ReturnType<typeof rootReducer>;
