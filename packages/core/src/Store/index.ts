export { type RootState } from './reducers';
export { removePersonalFiles, waitingFiles } from './personalFiles';
export { changeUser, configureStore, persistor, store } from './store';
