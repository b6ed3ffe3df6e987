import { nowMs } from '@kelvo/platform/clock';

import { type CustomFoodItem } from '../food/CustomFoodItem';
import { type FoodItemSchema } from '../food/FoodItemSchema';
import { localDatabase } from '../localDatabase';
import { stampAfter } from '../tracking/changeStamp';
import { mapMealItemToRealmMealItem, mapRealmMealItemToMealItem } from '../tracking/mappers';
import { MealItem } from '../tracking/MealItem';
import { copyImageToMealItemImageFolder, isPhotoElsewhere, isTempImageDifferentFromCurrentImage } from './mealPhotos';

/** The kind of change to a favourite meal. It determines which confirmation the user sees. */
export const MealItemOperations = { create: 'create', update: 'update', delete: 'delete' } as const;
export type MealItemOperations = (typeof MealItemOperations)[keyof typeof MealItemOperations];

export function saveMealItem(mealItem: MealItem): void {
  localDatabase.write(() => localDatabase.create('MealItem', mapMealItemToRealmMealItem(mealItem), 'all'));
}

/** Keeps the record, because the server must learn of the deletion, too. Returns the meal to upload. */
export function deleteFavouriteMealItem(id: string): MealItem | undefined {
  return localDatabase.write(() => {
    const stored = localDatabase.objectForPrimaryKey('MealItem', id);
    if (!stored) {
      return undefined;
    }
    stored.isFavourite = false;
    stored.needsSync = true;
    // In old journals, an entry may have the same meal. Its photo must still be uploaded.
    stored.needsImageSync &&= !localDatabase.objects('TrackingData').filtered('mealItems.realmIdString == $0', id).isEmpty();
    stored.timestampLastModified = stampAfter(stored);
    return mapRealmMealItemToMealItem(stored);
  });
}

async function changePhoto(meal: MealItem, source: string | null | undefined): Promise<void> {
  if (!source || (!meal.imagePath && (await isPhotoElsewhere(source)))) {
    meal.imagePath = undefined;
    meal.needsImageSync = false;
    return;
  }
  if (!isTempImageDifferentFromCurrentImage(meal.imagePath, source)) {
    return;
  }
  const name = meal.imagePath ? `${meal.realmIdString}-${nowMs()}` : meal.realmIdString;
  await copyImageToMealItemImageFolder(source, name);
  meal.imagePath = name;
  meal.needsImageSync = true;
}

/** Creates a favourite meal or, if `editedId` is given, changes that one. Nothing changes when the photo can't be stored. */
export async function storeFavouriteMealItem(
  foodItems: readonly (FoodItemSchema | CustomFoodItem)[],
  name: string | null | undefined,
  photo?: string | null,
  editedId?: string | null,
): Promise<MealItem> {
  const stored = editedId ? localDatabase.objectForPrimaryKey('MealItem', editedId) : null;
  const meal = stored ? mapRealmMealItemToMealItem(stored) : new MealItem();
  meal.customFoodItems = foodItems.filter((food) => food.isFoodItemCustom()) as CustomFoodItem[];
  meal.foodItemSchemas = foodItems.filter((food) => !food.isFoodItemCustom()) as FoodItemSchema[];
  meal.foodItems = meal.foodItemSchemas;
  meal.name = name;
  meal.isFavourite = true;
  meal.needsSync = true;
  if (stored) {
    meal.timestampLastModified = stampAfter(stored);
  }
  await changePhoto(meal, photo);
  saveMealItem(meal);
  return meal;
}
