export { dashboardBelongings } from './dashboardBelongings';
export {
  hideLeftHealthAppSnack,
  notifications,
  showLeftHealthAppSnack,
  type NotificationsState,
  type WithNotifications,
} from './notificationsSlice';
