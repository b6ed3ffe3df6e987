export { ExitHealthAppSnackbar } from './ExitHealthAppSnackbar';
