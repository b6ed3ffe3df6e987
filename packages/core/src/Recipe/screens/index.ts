// Single foods: all of them, and what is to know of one. Neighbours: Features/PersonalizedRecipes (the recipes, in spite of this room's
// name), Articles/foodLists (the FODMAP list), FoodDatabase (brings the foods) and Diet (what the user must not eat).
export { FoodItemDetailScreen } from './FoodItemDetailScreen';
export { FoodListView } from './FoodListView';
