export { type AppAction, defineAction } from './actions';
export {
  appHasComeForeground,
  AppActionTypes,
  appOpened,
  authenticateSuccess,
  contentLanguageChanged,
  saveTrackingDataSuccessActionCreator,
  setAppLocale,
  userChanged,
} from './appActions';
export { type Belongings } from './belongings';
export { type AppEpic, combineAppEpics, type EpicDependencies, on, retryUntilSuccess } from './epics';
