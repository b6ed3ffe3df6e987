import { accountBelongings, accountInfoReducer, accountRestoration, auth, authEmailPasswordReducer } from '../Account';
import { articlesBelongings, articlesReducer, suggestedArticleReducer } from '../Articles';
import { activities, dashboard, dashboardBelongings, gamification, notifications } from '../Dashboard';
import { diet } from '../Diet';
import { foodItems } from '../FoodDatabase';
import { overviews } from '../Overviews';
import { tracking } from '../Tracking';
import { appReducer } from './appSlice';
import { combineSlices } from './combineSlices';

/** The slices of all features. */
export const rootReducer = combineSlices({
  auth: { reducer: auth, stored: accountBelongings.slices.auth },
  authEmailPassword: { reducer: authEmailPasswordReducer },
  // Installed apps have stored this slice under the name 'prescription', so it can't be changed.
  accountInfo: { reducer: accountInfoReducer, stored: accountBelongings.slices.accountInfo, storedAs: 'prescription' },
  tracking: { reducer: tracking },
  articles: { reducer: articlesReducer, stored: articlesBelongings.slices.articles },
  suggestedArticle: { reducer: suggestedArticleReducer },
  overviews: { reducer: overviews },
  accountRestoration: { reducer: accountRestoration },
  diet: { reducer: diet, stored: 'all', isShared: true },
  foodItems: { reducer: foodItems, stored: ['timestamp', 'filtersLastFetchedTimestamp'], isShared: true },
  notifications: { reducer: notifications, stored: dashboardBelongings.slices.notifications },
  dashboard: { reducer: dashboard, stored: dashboardBelongings.slices.dashboard },
  activities: { reducer: activities, stored: dashboardBelongings.slices.activities },
  gamification: { reducer: gamification },
  app: { reducer: appReducer, stored: ['previousLocale'], isShared: true },
});

export type RootState = ReturnType<typeof rootReducer>;
