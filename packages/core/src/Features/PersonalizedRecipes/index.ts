// The dishes: their lists, favourites and filters. Single foods are in Recipe, and what the user must not eat in Diet.
export { recipeDetails } from './recipeDetails';
