/*
 * Forms the public face of the dashboard folder: it joins the epics of five modules into one array
 * and passes on selected slices, actions, selectors, types and model functions. Most names are
 * listed one by one, but the selectors go out with a star, so whatever dashboardSelectors exports
 * becomes public too.
 */
import { achievementsEpics } from './achievementsEpics';
import { activitiesEpics } from './activities/activitiesEpics';
import { gamificationEpics } from './gamificationEpics';
import { insightsEpics } from './insightsEpics';
import { notificationsEpics } from './notificationsEpics';

/**
 * Spread into one flat array. Epics in a new array don't become part of dashboardEpics until that
 * array is spread here as well.
 */
export const dashboardEpics = [...notificationsEpics, ...insightsEpics, ...gamificationEpics, ...achievementsEpics, ...activitiesEpics];
export { activities, type WithActivities } from './activities/activitiesSlice';
export { dashboardBelongings } from './dashboardBelongings';
export * from './dashboardSelectors';
export {
  dashboard,
  fetchFoodInsightsAction,
  fetchFoodInsightsIfNeeded,
  fetchStoolInsightsAction,
  fetchStressInsightsAction,
  type WithDashboard,
} from './dashboardSlice';
export { type FoodInsightsOptions, InsightTypesEnum } from './dashboardTypes';
export { gamification, setStreakLengthActionCreator, type WithGamification } from './gamificationSlice';
export { achievementNotificationMessageFromAchievementId, categoryFromAchievementId } from './model/achievements';
export { computeTotalScore, levelForScore } from './model/symptomScore';
export {
  type AlertType,
  hideLeftHealthAppSnack,
  loadCompletedAchievementsInitActionCreator,
  notifications,
  type NotificationsState,
  shiftAchievementsNotificationActionCreator,
  showLeftHealthAppSnack,
  type WithNotifications,
} from './notificationsSlice';
