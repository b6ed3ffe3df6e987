import { MealItem, type TrackingCategory, trackingCategoryTypeFrom, TrackingData, trackingTypesFrom } from '@kelvo/database';
import { getMealItemImageFullPathForReading } from '@kelvo/database/photos';

import { type DayCard } from './dayCards';

function copyOfMeal(meal: MealItem | undefined): MealItem {
  const imagePathTemp = getMealItemImageFullPathForReading(meal?.imagePath) || undefined;
  return Object.assign(new MealItem(), meal, { imagePathTemp });
}

/** The editor changes its entries in place, so it gets copies: the card stays as it is until they are saved. */
const copyOf = (entry: TrackingData): TrackingData =>
  Object.assign(new TrackingData(entry.trackingType), entry, {
    didTrack: true,
    mealItems: entry.trackingType === 'food' ? [copyOfMeal(entry.mealItems[0])] : [],
  });

/** Medications are added one by one; the others stand in their editors from the start. */
const isAddedLater = (type: string) => type === 'medications' || type === 'medications2';

/** What the editor opens with: the card's entries, and empty ones for what its category offers besides. */
export function getCardEdit({ trackingDataArray, timeStamp }: DayCard): { entries: TrackingData[]; category: TrackingCategory } {
  const category = trackingCategoryTypeFrom(trackingDataArray[0].trackingType);
  const tracked = new Set(trackingDataArray.map(({ trackingType }) => trackingType));
  const others = trackingTypesFrom(category).filter((type) => !isAddedLater(type) && !tracked.has(type));
  const added = others.map((type) => Object.assign(new TrackingData(type), { timestamptracking: timeStamp }));
  return { entries: [...trackingDataArray.map(copyOf), ...added], category };
}
