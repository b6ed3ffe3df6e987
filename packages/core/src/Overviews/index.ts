export { overviews, updateSelectedTrackingTypeActionCreator, type WithOverviews } from './overviewsSlice';
