import { mapTagsArrayToTagsString, type MealItem, type TrackingData } from '@kelvo/database';

export const isMealTracked = (meal: MealItem | undefined): boolean =>
  !!meal &&
  !!(meal.name?.trim() || meal.imagePathTemp || meal.foodItemSchemas.length || meal.customFoodItems.length || meal.awaitedFoodIds.length);

/** Whether an entry holds data. Tags alone only count for the type `skin`, which has no other answer. */
export function holdsData({ trackingType, tagsArray, text, value, mealItems }: TrackingData): boolean {
  if (trackingType === 'skin') {
    return tagsArray.length > 0;
  }
  return (text ?? value ?? undefined) !== undefined || isMealTracked(mealItems[0]);
}

export function toggleTag(entry: TrackingData, tagKey: string): void {
  const others = entry.tagsArray.filter((key) => key !== tagKey);
  entry.tagsArray = others.length < entry.tagsArray.length ? others : [...others, tagKey];
  entry.tags = mapTagsArrayToTagsString(entry.tagsArray);
}

const contentOfMeal = ({ name, imagePathTemp, foodItemSchemas, customFoodItems }: MealItem) => [
  name ?? '',
  imagePathTemp ?? '',
  foodItemSchemas.map(({ id }) => id),
  customFoodItems.map((food) => food.realmIdString),
];

/** Serialises what the user has entered, to detect changes. Entries without data are left out, even if their time was changed. */
export const contentOf = (entries: readonly TrackingData[]): string =>
  JSON.stringify(
    entries
      .filter((entry) => entry.tagsArray.length > 0 || entry.text || (entry.didTrack && entry.text !== ''))
      .map(({ realmIdString, deleted, value, text, tagsArray, timestamptracking, medicationUnit, mealItems }) => [
        realmIdString,
        deleted,
        value ?? '',
        text ?? '',
        tagsArray,
        timestamptracking,
        medicationUnit?.id ?? medicationUnit?.name,
        mealItems.map(contentOfMeal),
      ]),
  );
