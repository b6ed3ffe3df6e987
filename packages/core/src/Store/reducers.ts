import { combineReducers } from 'redux';

import { accountInfoReducer, accountRestoration, auth, authEmailPasswordReducer } from '../Account';
import { notifications } from '../Dashboard';
import { foodItems } from '../FoodDatabase';
import { overviews } from '../Overviews';
import { tracking } from '../Tracking';
import { appReducer } from './appSlice';
import { persisted } from './persistence';

/** The features' slices: one line each. A name behind a slice is a field that outlives the run. */
export const rootReducer = combineReducers({
  auth: persisted('auth', auth, ['previousCountryCode']),
  authEmailPassword: authEmailPasswordReducer,
  // Installed apps hold the program under this key.
  accountInfo: persisted('prescription', accountInfoReducer, ['programType', 'changedFields']),
  tracking,
  overviews,
  accountRestoration,
  foodItems: persisted('foodItems', foodItems, ['timestamp', 'filtersLastFetchedTimestamp']),
  notifications: persisted('notifications', notifications),
  app: persisted('app', appReducer, ['previousLocale']),
});

export type RootState = ReturnType<typeof rootReducer>;
