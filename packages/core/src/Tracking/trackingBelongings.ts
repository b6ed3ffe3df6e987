import { localDatabase } from '@kelvo/database';
import { getImageDirectoryPath } from '@kelvo/database/photos';

import { type Belongings } from '../Effects';

/** Includes deleted entries with a waiting photo. Without the entry, the photo would be uploaded when the user is back. */
const unsentEntries = 'needsSync == true OR (deleted == true AND mealItems.needsImageSync == true)';
/** Includes all favourites, even uploaded ones: they are never downloaded, so this device has the only usable copy. */
const unsentMeals = 'needsSync == true OR needsImageSync == true OR (isFavourite == true AND deleted == false)';

const mealsOnlyHere = () => [
  ...localDatabase.objects('MealItem').filtered(unsentMeals),
  ...localDatabase
    .objects('TrackingData')
    .filtered(unsentEntries)
    .map(({ mealItems }) => [...mealItems])
    .flat(),
];

export const trackingBelongings: Belongings = {
  records: {
    TrackingData: unsentEntries,
    TrackingWarning: true,
    MealItem: unsentMeals,
    CustomFoodItem: false,
    CustomTag: true,
    Medication: false,
    MedicationCustom: true,
    TrackingCategoryElement: true,
  },
  files: [{ folder: getImageDirectoryPath(), onlyHere: () => mealsOnlyHere().flatMap(({ imagePath }) => imagePath ?? []) }],
};
