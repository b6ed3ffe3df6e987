export { FavoriteListScreen } from './FavoriteListScreen';
export { FilterModal } from './FilterModal';
export { IngredientDetailsScreen } from './IngredientDetailsScreen';
export { PreQuestionnaireRecipeModal } from './PreQuestionnaireRecipeModal';
export { RecipeDetailsScreen } from './RecipeDetailsScreen';
export { RecipeFilterReminderModal } from './RecipeFilterReminderModal';
export { RecipeFiltersScreen } from './RecipeFiltersScreen';
export { RecipeListScreen } from './RecipeListScreen';
