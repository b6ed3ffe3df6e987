import { files } from '@kelvo/platform/files';

import { localDatabase } from '../localDatabase';
import { getImageDirectoryPath } from './mealPhotos';

/** After the journal has changed hands: leaves only photos of its meals, and those that others have not sent yet. */
export async function removeFormerPhotos(): Promise<void> {
  const folder = getImageDirectoryPath();
  if (!(await files.isDirectory(folder))) {
    return;
  }
  const wanted = new Set([
    ...localDatabase.objects('MealItem').map(({ imagePath }) => imagePath),
    ...localDatabase
      .objects('UnsentWork')
      .map(({ photos }) => photos)
      .flat(),
  ]);
  const stored = await files.list(folder);
  const unwanted = stored.filter(({ name }) => !wanted.has(name.replace(/\.jpg(\.encrypted)?$/, '')));
  await (unwanted.length === stored.length ? files.unlink(folder) : Promise.all(unwanted.map(({ path }) => files.unlink(path))));
}
