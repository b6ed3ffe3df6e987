export { LeaveAppSnackbar, type LeaveAppSnackbarProps } from './LeaveAppSnackbar';
export { Snackbar, type SnackbarProps } from './Snackbar';
