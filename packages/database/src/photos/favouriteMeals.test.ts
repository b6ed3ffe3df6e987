import { setClock } from '@kelvo/platform/clock';
import { files, temporary } from '@kelvo/platform/files';

import { CustomFoodItem } from '../food/CustomFoodItem';
import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { removeEmptyImagesFromMealItems } from './emptyPhotos';
import { deleteFavouriteMealItem, storeFavouriteMealItem } from './favouriteMeals';
import { getMealItemImageFullPath, getMealItemImageFullPathForReading } from './mealPhotos';

const photo = `${temporary}/photo.jpg`;
beforeEach(async () => {
  await emptyDatabase();
  await files.write(photo, 'a photo');
  setClock(() => 5000);
});
afterAll(() => setClock(null));

const stored = () => localDatabase.objects('MealItem')[0];
const own = new CustomFoodItem('k', 'Omas Brühe');

test('stores, keeps, replaces and removes the photo of a favourite meal', async () => {
  const { realmIdString: id } = await storeFavouriteMealItem([own], 'Suppe', photo);
  expect(stored()).toMatchObject({ name: 'Suppe', imagePath: id, isFavourite: true, needsSync: true, needsImageSync: true });
  expect(stored()?.customFoodItems.map(({ name }) => name)).toEqual(['Omas Brühe']);

  localDatabase.write(() => localDatabase.create('MealItem', { realmIdString: id, needsImageSync: false }, 'all'));
  await storeFavouriteMealItem([own], 'Eintopf', getMealItemImageFullPathForReading(id), id);
  expect(stored()).toMatchObject({ name: 'Eintopf', imagePath: id, needsImageSync: false });

  await storeFavouriteMealItem([own], 'Eintopf', photo, id);
  expect(stored()).toMatchObject({ imagePath: `${id}-5000`, needsImageSync: true });

  await storeFavouriteMealItem([own], 'Eintopf', null, id);
  expect(stored()).toMatchObject({ imagePath: null, needsImageSync: false });
  expect(localDatabase.objects('MealItem')).toHaveLength(1);
});

test('keeps a deleted favourite meal stored until the server knows of the deletion', async () => {
  const { realmIdString: id } = await storeFavouriteMealItem([own], 'Suppe');
  localDatabase.write(() => localDatabase.create('MealItem', { realmIdString: id, needsSync: false }, 'all'));
  setClock(() => 4000); // the clock was set back, but the deletion must still get the later timestamp
  expect(deleteFavouriteMealItem(id)).toMatchObject({ name: 'Suppe', isFavourite: false, needsSync: true });
  expect(stored()).toMatchObject({ isFavourite: false, needsSync: true, timestampLastModified: new Date(5001) });
  expect(deleteFavouriteMealItem('unknown')).toBeUndefined();
});

test('changes nothing when the photo can not be stored', async () => {
  await expect(storeFavouriteMealItem([own], 'Suppe', `${temporary}/gone.jpg`)).rejects.toThrow('Input file does not exist');
  expect(localDatabase.objects('MealItem')).toHaveLength(0);
});

test('stores a new favourite without a photo that is only on another phone, but never removes an existing photo', async () => {
  const elsewhere = getMealItemImageFullPathForReading('on-the-old-phone');
  const { realmIdString: id } = await storeFavouriteMealItem([own], 'Suppe', elsewhere);
  expect(stored()).toMatchObject({ name: 'Suppe', imagePath: null, needsImageSync: false });
  await storeFavouriteMealItem([own], 'Suppe', photo, id);
  await expect(storeFavouriteMealItem([own], 'Suppe', elsewhere, id)).rejects.toThrow('There is no file');
  expect(stored()).toMatchObject({ imagePath: id, needsImageSync: true });
});

test('no longer waits for the upload of an empty photo file', async () => {
  const { realmIdString: empty } = await storeFavouriteMealItem([own], 'leer', photo);
  const { realmIdString: whole } = await storeFavouriteMealItem([own], 'ganz', photo);
  await files.write(getMealItemImageFullPath(empty), '');
  expect(await removeEmptyImagesFromMealItems()).toBe(true);
  const photos = localDatabase
    .objects('MealItem')
    .map(({ imagePath, needsImageSync, isFavourite }) => [imagePath, needsImageSync, isFavourite]);
  expect(photos).toEqual([
    [null, false, true],
    [whole, true, true],
  ]);
});
