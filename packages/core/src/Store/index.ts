export { type RootState } from './reducers';
export { configureStore, persistor, store } from './store';
