/*
 * Converts journal entries and their meals between stored Realm records and the plain objects that
 * the app edits. Reading copies the schema's properties and then maps each linked record, so the
 * result can be changed outside a write transaction. Writing goes the other way: foods and recipes
 * are looked up again by id, and the tag list is joined into one string. An entry maps its meals
 * through the meal functions in both directions.
 */
import { getAwaitedFoodIds } from '../food/awaitedFoods';
import { mapRealmCustomFoodItemToCustomFoodItem } from '../food/CustomFoodItem';
import { mapRealmFoodItemSchemaToFoodItem } from '../food/FoodItemSchema';
import { mapRealmFoodItemToFoodItem } from '../food/RecipeFoodItem';
import { localDatabase } from '../localDatabase';
import { mapRealmMedicationToMedication } from '../medication/Medication';
import { mapRealmMedicationUnitToMedicationUnit } from '../medication/MedicationUnit';
import { mapRealmRecipeToRecipe } from '../recipe/Recipe';
import { copierOf } from '../recordClass';
import { type Stored } from '../recordTypes';
import { MealItem } from './MealItem';
import { tagSeparator } from './tags';
import { TrackingData } from './TrackingData';

/**
 * An empty list gives undefined instead of an empty string. A key must not contain the separator,
 * or it would be read back as two tags.
 */
export const mapTagsArrayToTagsString = (keys: readonly string[]): string | undefined => keys.join(tagSeparator) || undefined;

export const mapTagsStringToTagsArray = (tags: string | null | undefined): string[] => (tags ? tags.split(tagSeparator) : []);

const copyMealItem = copierOf(MealItem.schema);
const copyTrackingData = copierOf(TrackingData.schema);

/**
 * The spread comes first so that the mapped lists and the recipe replace the copied values of the
 * same names.
 */
export function mapRealmMealItemToMealItem(stored: Stored<'MealItem'>): MealItem {
  return Object.assign(new MealItem(), {
    ...copyMealItem(stored),
    foodItems: stored.foodItems.map(mapRealmFoodItemToFoodItem),
    foodItemSchemas: stored.foodItemSchemas.map(mapRealmFoodItemSchemaToFoodItem),
    customFoodItems: stored.customFoodItems.map(mapRealmCustomFoodItemToCustomFoodItem),
    recipe: stored.recipe ? mapRealmRecipeToRecipe(stored.recipe) : undefined,
    awaitedFoodIds: getAwaitedFoodIds(stored.realmIdString),
  });
}

/**
 * Callers edit `tagsArray`, not `tags`: saving builds the string from the array again.
 */
export function mapRealmTrackingDataToTrackingData(stored: Stored<'TrackingData'>): TrackingData {
  return Object.assign(new TrackingData(stored.trackingType), {
    ...copyTrackingData(stored),
    tags: stored.tags || undefined,
    tagsArray: mapTagsStringToTagsArray(stored.tags),
    mealItems: stored.mealItems.map(mapRealmMealItemToMealItem),
    medication: mapRealmMedicationToMedication(stored.medication),
    medicationUnit: mapRealmMedicationUnitToMedicationUnit(stored.medicationUnit),
  });
}

type WithId = { id?: number | null };
interface MealValues {
  recipe?: WithId | null;
  foodItems?: readonly WithId[] | null;
  foodItemSchemas?: readonly WithId[] | null;
  awaitedFoodIds?: readonly number[];
}

interface MealLinks {
  recipe: Stored<'Recipe'> | null;
  foodItemSchemas: Stored<'FoodItemSchema'>[];
  foodItems: never[];
}

/** Uses the older list, `foodItems`, unless it is empty. */
export function foodIdsOf({ foodItems, foodItemSchemas, awaitedFoodIds = [] }: MealValues): number[] {
  // Foods without an id are dropped, but an id of 0 is kept: [{ id: 2 }, {}, { id: 9 }] gives [2,
  // 9].
  const ids = ((foodItems?.length ? foodItems : foodItemSchemas) ?? []).flatMap(({ id }) => id ?? []);
  // Awaited foods follow the known ones, without repeating an id. If such a food has been stored
  // by the time the meal is saved, the meal gets linked to it.
  return [...ids, ...awaitedFoodIds.filter((id) => !ids.includes(id))];
}

/**
 * Replaces foods and the recipe with links to stored records, and omits those that are not stored. Also accepts meals as the server sends
 * them.
 */
export function mapMealItemToRealmMealItem<Meal extends MealValues>(meal: Meal): Omit<Meal, keyof MealValues> & MealLinks {
  // The id is compared by type below, so 0 also counts as an id.
  const recipeId = meal.recipe?.id;
  return {
    ...meal,
    recipe: typeof recipeId === 'number' ? localDatabase.objectForPrimaryKey('Recipe', recipeId) : null,
    foodItemSchemas: foodIdsOf(meal).flatMap((id) => localDatabase.objectForPrimaryKey('FoodItemSchema', id) ?? []),
    foodItems: [],
  };
}

/**
 * `tags` is set even when it is undefined, so it replaces the old string that the spread copied.
 * Without this, removing the last tag would have no effect.
 */
export function mapTrackingDataToRealmTrackingData<
  Entry extends { mealItems?: readonly MealValues[] | null; tagsArray: readonly string[] },
>(trackingData: Entry) {
  return {
    ...trackingData,
    mealItems: (trackingData.mealItems ?? []).map(mapMealItemToRealmMealItem),
    tags: mapTagsArrayToTagsString(trackingData.tagsArray),
  };
}
