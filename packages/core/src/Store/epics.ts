import { accountEpics } from '../Account';
import { articlesEpics } from '../Articles';
import { dashboardEpics } from '../Dashboard';
import { dietEpics } from '../Diet';
import { combineAppEpics } from '../Effects';
import { foodItemsEpics } from '../FoodDatabase';
import { localNotificationsEpics } from '../Notifications';
import { trackingEpics } from '../Tracking';
import { appEpics } from './appSlice';
import { type RootState } from './reducers';

/** The epics of all features. */
export const rootEpic = combineAppEpics<RootState>(
  ...accountEpics,
  ...trackingEpics,
  ...articlesEpics,
  ...dietEpics,
  ...foodItemsEpics,
  ...dashboardEpics,
  ...localNotificationsEpics,
  ...appEpics,
);
