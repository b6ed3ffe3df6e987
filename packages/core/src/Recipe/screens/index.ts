// Despite the folder's name, these screens show foods: the list of all foods, and the details of one. Related folders:
// Features/PersonalizedRecipes (recipes), Articles/foodLists (the FODMAP list), FoodDatabase (downloads the foods) and Diet (what the user
// must not eat).
export { FoodItemDetailScreen } from './FoodItemDetailScreen';
export { FoodListView } from './FoodListView';
