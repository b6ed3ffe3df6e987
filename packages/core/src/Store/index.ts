export { type RootState } from './reducers';
export { removePersonalFiles, createWaitingFileFilter } from './personalFiles';
export { changeUser, configureStore, persistor, restoreStore, store } from './store';
