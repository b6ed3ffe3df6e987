import { files } from '@kelvo/platform/files';

import { localDatabase } from '../localDatabase';
import { getImageDirectoryPath } from './mealPhotos';

/** Photos that could not be written once would be uploaded for ever. The plain name is that of photos from before encryption. */
export async function removeEmptyImagesFromMealItems(): Promise<true> {
  const folder = getImageDirectoryPath();
  if (!(await files.isDirectory(folder))) {
    return true;
  }
  const empty = new Set((await files.list(folder)).filter(({ size }) => size === 0).map(({ name }) => name));
  localDatabase.write(() => {
    for (const meal of localDatabase.objects('MealItem').filtered('needsImageSync == true')) {
      if (meal.imagePath && (empty.has(`${meal.imagePath}.jpg.encrypted`) || empty.has(`${meal.imagePath}.jpg`))) {
        meal.imagePath = null;
        meal.needsImageSync = false;
      }
    }
  });
  return true;
}
