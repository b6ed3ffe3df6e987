export { type RootState } from './reducers';
export { removePersonalFiles, waitingFiles } from './personalFiles';
export { changeUser, configureStore, persistor, restoreStore, store } from './store';
