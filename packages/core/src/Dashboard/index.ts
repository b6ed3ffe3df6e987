export { dashboardBelongings } from './dashboardBelongings';
export { computeTotalScore, levelForScore } from './model/symptomScore';
export {
  hideLeftHealthAppSnack,
  notifications,
  showLeftHealthAppSnack,
  type NotificationsState,
  type WithNotifications,
} from './notificationsSlice';
