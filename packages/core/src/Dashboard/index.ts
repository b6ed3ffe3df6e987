export { dashboardBelongings } from './dashboardBelongings';
export { achievementNotificationMessageFromAchievementId, categoryFromAchievementId } from './model/achievements';
export { computeTotalScore, levelForScore } from './model/symptomScore';
export { notificationsEpics } from './notificationsEpics';
export {
  type AlertType,
  hideLeftHealthAppSnack,
  notifications,
  type NotificationsState,
  shiftAchievementsNotificationActionCreator,
  showLeftHealthAppSnack,
  type WithNotifications,
} from './notificationsSlice';
