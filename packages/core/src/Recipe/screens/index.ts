export { FoodItemDetailScreen } from './FoodItemDetailScreen';
export { FoodListView } from './FoodListView';
