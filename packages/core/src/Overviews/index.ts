export { overviews, updateSelectedTrackingTypeActionCreator, type WithOverviews } from './overviewsSlice';
export { typeWithChart } from './overviewsTypes';
