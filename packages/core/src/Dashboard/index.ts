export { ExitHealthAppSnackbar } from './components/ExitHealthAppSnackbar';
export {
  hideLeftHealthAppSnack,
  notifications,
  showLeftHealthAppSnack,
  type NotificationsState,
  type WithNotifications,
} from './notificationsSlice';
