import {
  localDatabase,
  mapRealmFoodItemSchemaToFoodItem,
  mapV2RecipeToRealmRecipe,
  MealItem,
  trackingCategoriesActiveOnlyOrdered,
  type TrackingData,
} from '@kelvo/database';

import { type V2Recipe } from '../../../Api';
import { getUnsavedTrackingDefaultValue } from '../../../Tracking';

export const calculateTotalRecipeTime = (cookingTime: number, workTime: number): number => cookingTime + workTime;

export const hasFoodTrackingBeenDeactivated = (programType?: string): boolean =>
  trackingCategoriesActiveOnlyOrdered(programType).every(({ categoryType }) => categoryType !== 'foodCategory');

/** The recipe's foods, each once, in the order of the database. Ingredients that the database doesn't know are omitted. */
function foodsOf({ ingredients }: Pick<V2Recipe, 'ingredients'>) {
  const ids = (ingredients ?? []).map(({ foodItem }) => foodItem).filter((id) => typeof id === 'number');
  const query = ids.map((_, index) => `id == $${index}`).join(' OR ');
  return query
    ? localDatabase
        .objects('FoodItemSchema')
        .filtered(query, ...ids)
        .map(mapRealmFoodItemSchemaToFoodItem)
    : [];
}

export type InitTracking = (trackingDataArray: readonly TrackingData[], isEditionMode: boolean, selectedCategory: string) => void;

interface Road {
  recipe: V2Recipe;
  initTracking: InitTracking;
  navigateToTracking: () => void;
}

/** Opens a new tracking entry with the recipe as its meal. Nothing is stored until the user saves the entry. */
export function addToTracking({ recipe, initTracking, navigateToTracking }: Road): void {
  const meal = Object.assign(new MealItem(), {
    name: recipe.name,
    recipe: mapV2RecipeToRealmRecipe(recipe),
    foodItemSchemas: foodsOf(recipe),
    imagePath: recipe.image,
    imagePathTemp: recipe.image,
  });
  const entries = getUnsavedTrackingDefaultValue().map((entry) =>
    entry.trackingType === 'food' ? Object.assign(entry, { mealItems: [meal], didTrack: true }) : entry,
  );
  initTracking(entries, false, 'foodCategory');
  navigateToTracking();
}
