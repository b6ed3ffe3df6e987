export { DetailViewCellContainer } from './DetailViewCellContainer';
export { ExitHealthAppSnackbar } from './ExitHealthAppSnackbar';
export { FoodDetailViewFlatList, FoodDetailViewFlatListType } from './FoodDetailViewFlatList';
export { TrackingProgressionView } from './TrackingProgressionView';
export { useGreeting } from './useGreeting';
