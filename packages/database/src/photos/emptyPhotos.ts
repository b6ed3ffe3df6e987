import { files } from '@kelvo/platform/files';

import { localDatabase } from '../localDatabase';
import { getImageDirectoryPath } from './mealPhotos';

/**
 * Removes references to empty photo files, which are left when writing fails: otherwise their upload would be retried forever. Files
 * without `.encrypted` in their names are from versions before encryption.
 */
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
