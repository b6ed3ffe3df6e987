export { foodItemsEpics } from './foodItemsEpics';
export {
  fetchFoodItemsInit,
  fetchFoodItemsSuccess,
  foodItems,
  FoodItemsStatus,
  setCanEditFoodItems,
  type WithFoodItems,
} from './foodItemsSlice';
export { FoodItemDBService } from './FoodItemDBService';
