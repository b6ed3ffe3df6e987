// Downloads the foods and their filters into the database. Related features: Recipe (single foods), Articles/foodLists (the FODMAP list),
// Features/PersonalizedRecipes (dishes) and Diet (what the user must not eat).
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
