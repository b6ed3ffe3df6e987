export { DetailViewCellContainer } from './DetailViewCellContainer';
export { FoodDetailViewFlatList, FoodDetailViewFlatListType } from './FoodDetailViewFlatList';
export { TrackingProgressionView } from './TrackingProgressionView';
export { useGreeting } from './useGreeting';
