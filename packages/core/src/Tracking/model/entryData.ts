import { mapTagsArrayToTagsString, type MealItem, type TrackingData } from '@kelvo/database';

export const isMealTracked = (meal: MealItem | undefined): boolean =>
  !!meal && !!(meal.name || meal.imagePathTemp || meal.foodItemSchemas.length || meal.customFoodItems.length);

/** Whether an entry tells anything. Tags alone only count for the skin, which has no other answer. */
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
