/*
 * Tests saving journal entries to the local database, including their photos, timestamps and
 * custom medications. Each test starts with an empty database and a clock fixed at `firstSave`,
 * from which the expected times and photo names are derived. Saved entries are looked up by the
 * ids of the objects passed in, so these objects must keep their `realmIdString`. Photos are
 * stored asynchronously, which is why some tests look at the database both before and after a save
 * has finished.
 */
import { setClock } from '@kelvo/platform/clock';
import { files, temporary } from '@kelvo/platform/files';

import { readEncryptedFile } from '../files';
import { CustomFoodItem } from '../food/CustomFoodItem';
import { localDatabase } from '../localDatabase';
import { MedicationUnit } from '../medication/MedicationUnit';
import { getImageDirectoryPath, getMealItemImageFullPath } from '../photos';
import { emptyDatabase } from '../testing/emptyDatabase';
import { MealItem } from './MealItem';
import { mapRealmTrackingDataToTrackingData } from './mappers';
import { saveTrackingDataArrayToRealm } from './saveTracking';
import { TrackingData } from './TrackingData';
import { storeUnsavedTrackingData } from './unsavedTracking';

const firstSave = Date.parse('2026-03-01T08:00:00.000Z');

beforeEach(async () => {
  await emptyDatabase();
  setClock(() => firstSave);
});
afterAll(() => setClock(null));

const entry = (type: string, values: Partial<TrackingData> = {}) => Object.assign(new TrackingData(type), values);
const meal = (values: Partial<MealItem> = {}) => entry('food', { mealItems: [Object.assign(new MealItem(), values)] });

const stored = (key: string) => localDatabase.objectForPrimaryKey('TrackingData', key);
/**
 * Looks up the first meal of the entry only, which is enough because `meal` creates entries with
 * one meal.
 */
const storedMeal = ({ mealItems }: TrackingData) => localDatabase.objectForPrimaryKey('MealItem', mealItems[0]?.realmIdString ?? '');
/**
 * Clears the flag so that a later `needsSync: true` must come from the save under test. The image
 * flags of meals are not touched.
 */
const markUploaded = () =>
  localDatabase.write(() => {
    for (const record of localDatabase.objects('TrackingData')) {
      record.needsSync = false;
    }
  });

/**
 * Tests that need two photos at once must pass different names, or the second would overwrite the
 * first.
 */
async function pickedPhoto(name = 'picked.jpg') {
  const path = `${temporary}/${name}`;
  await files.write(path, 'a photo');
  return `file://${path}`;
}

test('returns food entries first, and stores tags so that they are read back unchanged', async () => {
  const [stool, food, mood] = [entry('stool', { value: 57, tagsArray: ['blood', 'urgent'] }), meal(), entry('mood')];
  // Only the food entry moves to the front; stool and mood keep their order.
  expect(await saveTrackingDataArrayToRealm([stool, food, mood])).toEqual([food, stool, mood]);
  const [, storedStool, storedMood] = [food, stool, mood].map(({ realmIdString }) => stored(realmIdString));
  expect(storedStool?.tags).toBe('blood|urgent');
  expect(storedStool && mapRealmTrackingDataToTrackingData(storedStool).tagsArray).toEqual(['blood', 'urgent']);
  // An entry without tags stores null, not an empty string.
  expect(storedMood?.tags).toBeNull();
});

test('stores unsaved entries like saved ones, and can undo this completely', async () => {
  const [note, breakfast] = [entry('notes', { text: 'alt' }), meal({ name: 'Brot' })];
  await saveTrackingDataArrayToRealm([note, breakfast]);
  markUploaded();
  // Maps the entries to plain copies, because live records would change along with the database
  // and make the later comparison meaningless.
  const everything = () => ({
    entries: [...localDatabase.objects('TrackingData')].map(mapRealmTrackingDataToTrackingData),
    meals: [...localDatabase.objects('MealItem')].map(({ name }) => name),
    ownFoods: localDatabase.objects('CustomFoodItem').length,
  });
  // Taken after `markUploaded`, so undo must also bring back the cleared `needsSync` flags.
  const before = everything();

  const ownFood = new CustomFoodItem('own-1', 'Omas Brühe');
  const [soup, pain] = [meal({ name: 'Suppe', customFoodItems: [ownFood] }), entry('stomachPain', { value: 40 })];
  // A copy with the same `realmIdString`, so it updates the stored note while `note` itself stays
  // as it is.
  const changed = { ...note, text: 'neu' } as TrackingData;
  // Keeps the ids of both the entry and its meal, so this changes the stored breakfast instead of
  // adding a second one.
  const longer = Object.assign(new TrackingData('food'), breakfast, { mealItems: [{ ...breakfast.mealItems[0], name: 'Brot mit Ei' }] });
  // Mixes changes to stored entries with new ones: undo has to restore the former and remove the
  // latter.
  const undo = storeUnsavedTrackingData([changed, soup, longer, pain]);
  expect(stored(note.realmIdString)).toMatchObject({ text: 'neu', needsSync: true });
  expect(stored(pain.realmIdString)).toMatchObject({ value: 40, needsSync: true });
  expect(storedMeal(soup)?.customFoodItems[0]?.name).toBe('Omas Brühe');
  expect(storedMeal(breakfast)?.name).toBe('Brot mit Ei');
  undo();
  expect(everything()).toEqual(before);
});

test('stores the picked photo of an unsaved meal, and deletes it on undo', async () => {
  const [soup, photoOnly] = [meal({ name: 'Suppe', imagePathTemp: await pickedPhoto() }), meal({ imagePathTemp: await pickedPhoto('b') })];
  const photos = () => files.list(getImageDirectoryPath());
  // Yields to the event loop between checks so that the file operations can proceed. If the
  // condition never becomes true, the test ends by its timeout.
  const until = async (isSo: () => boolean | Promise<boolean>) => {
    while (!(await isSo())) {
      await new Promise(setImmediate);
    }
  };
  // Returns the undo function at once, while the photos are still being stored.
  const undo = storeUnsavedTrackingData([soup, photoOnly]);
  // The image flag shows that a photo has arrived. `storedMeal` may still find nothing for the
  // meal that consists only of a photo, hence the optional access.
  await until(() => [soup, photoOnly].every((food) => storedMeal(food)?.needsImageSync));
  const content = await readEncryptedFile(getMealItemImageFullPath(storedMeal(soup)?.imagePath ?? ''));
  expect(Buffer.from(content).toString()).toBe('a photo');
  undo();
  await until(async () => (await photos()).length === 0);

  storeUnsavedTrackingData([soup])(); // undone before the photo was stored
  // This wait must come before the next one: the directory is still empty here, so waiting only
  // for an empty directory would succeed before the photo was written and deleted.
  await until(async () => (await photos()).length > 0);
  await until(async () => (await photos()).length === 0);
  expect(localDatabase.objects('MealItem')).toHaveLength(0);
  // This works only if storing an unsaved entry leaves the picked file in place, unlike a real
  // save, which removes it.
  await saveTrackingDataArrayToRealm([soup]); // the editor still has the picked photo
  expect(storedMeal(soup)?.imagePath).toBeTruthy();
});

test('gives a change a later timestamp than the previous version, even if the clock was set back', async () => {
  // The names match the result because food entries are returned first.
  const [food, notes] = await saveTrackingDataArrayToRealm([meal({ name: 'Suppe' }), entry('notes', { text: 'a' })]);
  // The default covers an array element that may be undefined for the type checker.
  const opened = ({ realmIdString } = entry('')) => {
    const record = stored(realmIdString);
    return record ? mapRealmTrackingDataToTrackingData(record) : entry('');
  };
  // Two independent copies of the same version, as if the entry had been opened twice.
  const [again, copy] = [opened(notes), opened(notes)];
  // One hour back, so the clock alone would give the changes an earlier time than the first save.
  setClock(() => firstSave - 3_600_000);
  await saveTrackingDataArrayToRealm([again, opened(food)]);
  await saveTrackingDataArrayToRealm([Object.assign(copy, { deleted: true })]); // `copy` was opened before `again` was saved
  const stamps = [stored(again.realmIdString), food && storedMeal(food)].map((record) => record?.timestampLastModified?.getTime());
  // The note was saved at `firstSave`, then as `again` at +1 and as `copy` at +2. The last step
  // must build on the stored time, since `copy` still carries `firstSave`. The meal was changed
  // once, so it is at +1.
  expect(stamps).toEqual([firstSave + 2, firstSave + 1]);
});

test('marks a changed or deleted entry for upload, and keeps the time of its first save', async () => {
  const { realmIdString } = (await saveTrackingDataArrayToRealm([entry('notes', { text: 'a', tagsArray: ['x'] })]))[0] ?? entry('');
  markUploaded();
  const record = stored(realmIdString);
  const loaded = record && mapRealmTrackingDataToTrackingData(record);
  setClock(() => firstSave + 1000);
  // A deletion is saved like any other change: the record stays, with `deleted` set, and can still
  // be uploaded.
  await saveTrackingDataArrayToRealm([Object.assign(loaded ?? entry(''), { deleted: true, tagsArray: [] })]);
  // `timestampentry` stays at the first save, while `timestampLastModified` follows the clock,
  // which is now one second later.
  expect(stored(realmIdString)).toMatchObject({
    deleted: true,
    needsSync: true,
    tags: null,
    timestampentry: new Date(firstSave),
    timestampLastModified: new Date(firstSave + 1000),
  });
});

test('stores a custom medication once, and only if it has a name', async () => {
  const names = () => localDatabase.objects('MedicationCustom').map(({ name }) => name);
  const tea = entry('medications2', { text: 'Kümmeltee' });
  // Of these four, only the name 'Kümmeltee' counts, and only once: a blank text and a missing
  // text create no custom medication.
  await saveTrackingDataArrayToRealm([
    tea,
    entry('medications2', { text: 'Kümmeltee' }),
    entry('medications2', { text: ' ' }),
    entry('medications2'),
  ]);
  await saveTrackingDataArrayToRealm([tea]);
  expect(names()).toEqual(['Kümmeltee']);
  // Marks the medication as deleted but keeps its record, so `names` still lists it.
  localDatabase.write(() => {
    for (const medication of localDatabase.objects('MedicationCustom')) {
      medication.deleted = true;
    }
  });
  await saveTrackingDataArrayToRealm([tea]);
  // A deleted medication is not reused: the list holds the deleted record and a new one.
  expect(names()).toEqual(['Kümmeltee', 'Kümmeltee']);
});

test('a custom medication keeps the unit of the entry that was saved last, unless that entry was deleted', async () => {
  // The length of the name serves as id, 2 for 'ml' and 9 for 'Tablet(s)', so the two units are
  // different records.
  const syrup = (name: string, deleted = false) =>
    entry('medications2', { text: 'Sirup', medicationUnit: Object.assign(new MedicationUnit(), { id: name.length, name }), deleted });
  await saveTrackingDataArrayToRealm([syrup('Tablet(s)')]);
  // The deleted entry comes last on purpose: if it counted, the unit would be 'Tablet(s)' again.
  await saveTrackingDataArrayToRealm([syrup('ml'), syrup('Tablet(s)', true)]);
  expect(localDatabase.objects('MedicationCustom').map(({ defaultUnit }) => defaultUnit?.name)).toEqual(['ml']);
});

test('stores a picked photo encrypted, and keeps it marked for upload until it is uploaded', async () => {
  const picked = await pickedPhoto();
  const food = meal({ imagePathTemp: picked });
  await saveTrackingDataArrayToRealm([food]);
  const imagePath = storedMeal(food)?.imagePath ?? '';
  // The name consists of the id of the meal and the time of the save in milliseconds.
  expect(imagePath).toBe(`${food.mealItems[0]?.realmIdString}-${firstSave}`);
  expect(Buffer.from(await readEncryptedFile(getMealItemImageFullPath(imagePath))).toString()).toBe('a photo');
  // The picked file is removed once its content is stored.
  expect(await files.exists(picked)).toBe(false);

  // The picked file no longer exists, so saving the same entry again must keep the stored photo
  // instead of treating it as failed.
  await saveTrackingDataArrayToRealm([food]);
  expect(storedMeal(food)).toMatchObject({ imagePath, needsImageSync: true });

  // The journal opens an entry for editing like this: a copy of the stored entry, with the path of the stored photo.
  const record = stored(food.realmIdString);
  const loaded = record ? mapRealmTrackingDataToTrackingData(record) : meal();
  // The copy says `needsImageSync: false`, but the photo has not been uploaded yet. Saving must
  // not take over this value, or the upload would be lost.
  Object.assign(loaded.mealItems[0] ?? {}, { imagePathTemp: `file://${getMealItemImageFullPath(imagePath)}`, needsImageSync: false });
  await saveTrackingDataArrayToRealm([loaded]);
  expect(storedMeal(food)).toMatchObject({ imagePath, needsImageSync: true });
});

test('stores the other entries, and the meal without its photo, before the photo is stored', async () => {
  const note = entry('notes', { text: 'a' });
  const [soup, photoOnly] = [meal({ name: 'Suppe', imagePathTemp: await pickedPhoto() }), meal({ imagePathTemp: await pickedPhoto('b') })];
  // Not awaited: the next line sees only what the save writes before it first waits for a file.
  const saving = saveTrackingDataArrayToRealm([soup, photoOnly, note]);
  // The meal that has nothing but a photo is not stored yet, while the named meal is already there
  // without its photo.
  expect([stored(note.realmIdString)?.text, storedMeal(soup)?.name, storedMeal(photoOnly)]).toEqual(['a', 'Suppe', null]);
  await saving;
  expect([soup, photoOnly].map((food) => storedMeal(food)?.needsImageSync)).toEqual([true, true]);

  // Now that this meal is stored, a correction of its time is written at once, without waiting for
  // the photo.
  photoOnly.timestamptracking = new Date(firstSave - 3_600_000);
  const correcting = saveTrackingDataArrayToRealm([photoOnly]);
  expect(stored(photoOnly.realmIdString)?.timestamptracking).toEqual(photoOnly.timestamptracking);
  // Lets the save finish so that it does not run on into the next test.
  await correcting;
});

test('does not encrypt a photo again', async () => {
  const first = meal({ imagePathTemp: await pickedPhoto() });
  await saveTrackingDataArrayToRealm([first]);
  const copy = `${temporary}/copy.jpg.encrypted`;
  await files.copy(getMealItemImageFullPath(storedMeal(first)?.imagePath ?? ''), copy);
  const second = meal({ imagePathTemp: copy });
  await saveTrackingDataArrayToRealm([second]);
  const kept = await readEncryptedFile(getMealItemImageFullPath(storedMeal(second)?.imagePath ?? ''));
  // Content that had been encrypted twice would still be unreadable after this single decryption.
  expect(Buffer.from(kept).toString()).toBe('a photo');
});

test('saves a meal without its photo when the photo can not be stored, and tells the caller', async () => {
  const food = meal({ name: 'Suppe', imagePathTemp: `file://${temporary}/gone.jpg` });
  const onPhotoFailed = jest.fn(() => true);
  await saveTrackingDataArrayToRealm([food], onPhotoFailed);
  // The flag stays false because there is no photo to upload.
  expect(storedMeal(food)).toMatchObject({ name: 'Suppe', imagePath: null, needsImageSync: false });
  // The callback receives the meal, not the whole entry, together with the error.
  expect(onPhotoFailed).toHaveBeenCalledWith(food.mealItems[0], expect.objectContaining({ message: 'Input file does not exist' }));
});

test("keeps the web address of a recipe's photo", async () => {
  const address = 'https://pictures.example/soup.jpg';
  // Both paths hold the same web address, so there is no local file to store or upload, and this
  // does not count as a failure.
  const food = meal({ imagePath: address, imagePathTemp: address });
  const onPhotoFailed = jest.fn();
  await saveTrackingDataArrayToRealm([food], onPhotoFailed);
  expect(storedMeal(food)).toMatchObject({ imagePath: address, needsImageSync: false });
  expect(onPhotoFailed).not.toHaveBeenCalled();
});

test('links a meal to the foods that are in the food database, and omits the others', async () => {
  localDatabase.write(() => [1, 2].map((id) => localDatabase.create('FoodItemSchema', { id, name: `food ${id}` })));
  // Only foods 1 and 2 are stored. The food without an id and food 9 are left out, and the links
  // keep the order of the meal, so 2 comes before 1. Recipe 5 is not stored either and becomes
  // null.
  const food = meal({ foodItems: [{ id: 2 }, {}, { id: 9 }, { id: 1 }], recipe: { id: 5 } });
  await saveTrackingDataArrayToRealm([food]);
  expect(storedMeal(food)?.foodItemSchemas.map(({ name }) => name)).toEqual(['food 2', 'food 1']);
  expect(storedMeal(food)?.recipe).toBeNull();
});
