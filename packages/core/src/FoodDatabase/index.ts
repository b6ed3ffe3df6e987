export { foodItemsEpics } from './foodItemsEpics';
export {
  areFoodsStillToCome,
  fetchFoodItemsInit,
  fetchFoodItemsSuccess,
  foodItems,
  FoodItemsStatus,
  setCanEditFoodItems,
  type WithFoodItems,
} from './foodItemsSlice';
export { FoodItemDBService } from './FoodItemDBService';
