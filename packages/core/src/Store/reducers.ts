import { accountInfoReducer, accountRestoration, auth, authEmailPasswordReducer } from '../Account';
import { articlesReducer, storedArticlesFields, suggestedArticleReducer } from '../Articles';
import {
  activities,
  dashboard,
  gamification,
  notifications,
  storedActivitiesFields,
  storedDashboardFields,
  storedNotificationsFields,
} from '../Dashboard';
import { diet } from '../Diet';
import { foodItems } from '../FoodDatabase';
import { overviews } from '../Overviews';
import { tracking } from '../Tracking';
import { appReducer } from './appSlice';
import { combineSlices } from './combineSlices';

/** The features' slices: one line each. */
export const rootReducer = combineSlices({
  auth: { reducer: auth, stored: ['previousCountryCode'] },
  authEmailPassword: { reducer: authEmailPasswordReducer },
  // Installed apps hold the program under this name.
  accountInfo: { reducer: accountInfoReducer, stored: ['programType', 'changedFields'], storedAs: 'prescription' },
  tracking: { reducer: tracking },
  articles: { reducer: articlesReducer, stored: storedArticlesFields },
  suggestedArticle: { reducer: suggestedArticleReducer },
  overviews: { reducer: overviews },
  accountRestoration: { reducer: accountRestoration },
  diet: { reducer: diet, stored: 'all', isShared: true },
  foodItems: { reducer: foodItems, stored: ['timestamp', 'filtersLastFetchedTimestamp'], isShared: true },
  notifications: { reducer: notifications, stored: storedNotificationsFields },
  dashboard: { reducer: dashboard, stored: storedDashboardFields },
  activities: { reducer: activities, stored: storedActivitiesFields },
  gamification: { reducer: gamification },
  app: { reducer: appReducer, stored: ['previousLocale'], isShared: true },
});

export type RootState = ReturnType<typeof rootReducer>;
