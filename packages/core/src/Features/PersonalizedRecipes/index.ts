// Recipes, with their lists, favourites and filters. Related folders: Recipe (single foods), Articles/foodLists (the FODMAP list),
// FoodDatabase (loads the foods) and Diet (what the user must not eat).
export { recipeDetails } from './recipeDetails';
