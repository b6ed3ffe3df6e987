export { recipeDetails } from './recipeDetails';
