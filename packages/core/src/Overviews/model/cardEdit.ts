import { MealItem, type TrackingCategory, trackingCategoryTypeFrom, TrackingData, trackingTypesFrom } from '@kelvo/database';
import { getMealItemImageFullPathForReading } from '@kelvo/database/photos';

import { type DayCard } from './dayCards';

function copyOfMeal(meal: MealItem | undefined): MealItem {
  const imagePathTemp = getMealItemImageFullPathForReading(meal?.imagePath) || undefined;
  return Object.assign(new MealItem(), meal, { imagePathTemp });
}

/** A copy for the editor, which changes its entries in place: the card must not change before they are saved. */
const copyOf = (entry: TrackingData): TrackingData =>
  Object.assign(new TrackingData(entry.trackingType), entry, {
    didTrack: true,
    mealItems: entry.trackingType === 'food' ? [copyOfMeal(entry.mealItems[0])] : [],
  });

/** The user adds medications one by one. For all other types, the editor has an entry from the start. */
const isAddedLater = (type: string) => type === 'medications' || type === 'medications2';

/** The initial entries of the editor: those of the card, and empty ones for the other types of its category. */
export function getCardEdit({ trackingDataArray, timeStamp }: DayCard): { entries: TrackingData[]; category: TrackingCategory } {
  const category = trackingCategoryTypeFrom(trackingDataArray[0].trackingType);
  const tracked = new Set(trackingDataArray.map(({ trackingType }) => trackingType));
  const others = trackingTypesFrom(category).filter((type) => !isAddedLater(type) && !tracked.has(type));
  const added = others.map((type) => Object.assign(new TrackingData(type), { timestamptracking: timeStamp }));
  return { entries: [...trackingDataArray.map(copyOf), ...added], category };
}
