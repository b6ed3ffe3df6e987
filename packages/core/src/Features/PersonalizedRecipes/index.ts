// The dishes, with their lists, favourites and filters. Neighbours: Recipe (single foods), Articles/foodLists (the FODMAP list),
// FoodDatabase (brings the foods) and Diet (what the user must not eat).
export { recipeDetails } from './recipeDetails';
