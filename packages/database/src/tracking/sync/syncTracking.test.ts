import { setClock } from '@kelvo/platform/clock';

import { createFoodItems } from '../../food/foodDatabase';
import { localDatabase } from '../../localDatabase';
import { saveMealItem } from '../../photos/favouriteMeals';
import { emptyDatabase } from '../../testing/emptyDatabase';
import { mapRealmMealItemToMealItem } from '../mappers';
import { MealItem } from '../MealItem';
import { type DownloadedTrackingData, saveTrackingDataToRealm } from './restoreTracking';
import { saveTrackingDataArrayToRealm } from '../saveTracking';
import { getMealItemsToSync, getTrackingDataToSync, syncMealItem, syncMealItemImage, syncTrackingData } from './syncTracking';
import { TrackingData } from '../TrackingData';

const mockTasks: (() => void)[] = [];
jest.mock('@kelvo/platform/interactions', () => ({ runAfterInteractions: (task: () => void) => mockTasks.push(task) }));

let time = Date.parse('2026-03-01T08:00:00.000Z');
const later = () => (time += 1000);

beforeEach(async () => {
  await emptyDatabase();
  setClock(() => time);
});
afterAll(() => setClock(null));

const runTasks = () => mockTasks.splice(0).forEach((task) => task());
const waiting = () => getTrackingDataToSync().map(({ text }) => text);

test('clears the upload mark of an entry only if the uploaded version is still the stored one', async () => {
  const note = Object.assign(new TrackingData('notes'), { text: 'a' });
  await saveTrackingDataArrayToRealm([note]);
  const answer = { ...note, tags: null, timestampLastModified: new Date(time).toISOString() };

  syncTrackingData({ ...answer, timestampLastModified: new Date(time - 1).toISOString() });
  runTasks();
  expect(waiting()).toEqual(['a']);

  syncTrackingData(answer);
  later();
  // Saved again between the answer and the deferred write.
  await saveTrackingDataArrayToRealm([Object.assign(note, { text: 'b' })]);
  runTasks();
  expect(waiting()).toEqual(['b']);

  syncTrackingData({ ...answer, timestampLastModified: new Date(time).toISOString() });
  runTasks();
  expect(waiting()).toEqual([]);
});

test('keeps the upload mark of a favourite meal that was changed during its upload', () => {
  const meal = Object.assign(new MealItem(), { name: 'Suppe', isFavourite: true, needsSync: true });
  saveMealItem(meal);
  const changed = Object.assign(new MealItem(), meal, { name: 'Eintopf', timestampLastModified: new Date(later()) });
  saveMealItem(changed);
  syncMealItem(meal);
  expect(getMealItemsToSync().map(({ name }) => name)).toEqual(['Eintopf']);
  syncMealItem(changed);
  expect(getMealItemsToSync()).toEqual([]);
  expect(localDatabase.objects('MealItem')[0]?.isFavourite).toBe(true);
});

test('keeps the upload mark of a photo that was replaced during its upload', () => {
  const meal = Object.assign(new MealItem(), { imagePath: 'new', needsImageSync: true });
  saveMealItem(meal);
  syncMealItemImage(meal, 'old');
  expect(localDatabase.objects('MealItem')[0]?.needsImageSync).toBe(true);
  syncMealItemImage(meal, 'new');
  expect(localDatabase.objects('MealItem')[0]?.needsImageSync).toBe(false);
});

describe('a download', () => {
  const at = (seconds: number) => new Date(Date.parse('2026-03-01T09:00:00.000Z') + seconds * 1000);
  const downloaded = (values: Partial<DownloadedTrackingData> = {}) => ({
    realmIdString: 'a',
    trackingType: 'notes',
    text: 'from the server',
    timestampLastModified: at(0).toISOString(),
    needsSync: true,
    deleted: true,
    ...values,
  });
  const store = (values: object) =>
    localDatabase.write(() =>
      localDatabase.create('TrackingData', { realmIdString: 'a', trackingType: 'notes', text: 'own', ...values }, 'all'),
    );
  const text = () => localDatabase.objects('TrackingData')[0]?.text;

  test('stores entries that this device does not have, without marking them for upload', async () => {
    await saveTrackingDataToRealm([downloaded({ tags: 'blood|Sauna' })]);
    expect(localDatabase.objects('TrackingData')[0]?.toJSON()).toMatchObject({
      text: 'from the server',
      tags: 'blood|Sauna',
      needsSync: false,
      deleted: false,
      timestampLastModified: at(0),
    });
  });

  test.each([
    { what: 'waits for upload', local: { needsSync: true, timestampLastModified: at(-5) }, expected: 'own' },
    { what: 'was changed after the downloaded version', local: { needsSync: false, timestampLastModified: at(1) }, expected: 'own' },
    {
      what: 'was deleted here and not changed elsewhere since',
      local: { needsSync: false, deleted: true, timestampLastModified: at(0) },
      expected: 'own',
    },
    {
      what: 'was deleted here, but changed elsewhere since',
      local: { needsSync: false, deleted: true, timestampLastModified: at(-5) },
      expected: 'from the server',
    },
    {
      what: 'is older than the downloaded version',
      local: { needsSync: false, timestampLastModified: at(-5) },
      expected: 'from the server',
    },
    { what: 'has no timestamp', local: { needsSync: false }, expected: 'from the server' },
  ])('results in the text $expected for a local entry that $what', async ({ local, expected }) => {
    store(local);
    await saveTrackingDataToRealm([downloaded()]);
    expect(text()).toBe(expected);
  });

  test('corrects the old highest value of period entries and marks them for upload', async () => {
    await saveTrackingDataToRealm([downloaded({ trackingType: 'periodCycle', value: 99 })]);
    expect(localDatabase.objects('TrackingData')[0]).toMatchObject({ value: 100, needsSync: true });
  });

  test('restores the name of a photo, but changes no photo that waits for upload or was removed here', async () => {
    const meal = { realmIdString: 'm', imagePath: 'server', timestampLastModified: at(0).toISOString() };
    const food = downloaded({ trackingType: 'food', mealItems: [meal] });
    const stored = () => localDatabase.objects('MealItem')[0];
    await saveTrackingDataToRealm([food]);
    expect(stored()).toMatchObject({ imagePath: 'server', needsImageSync: false, isFavourite: false });

    localDatabase.write(() => localDatabase.create('MealItem', { realmIdString: 'm', imagePath: null }, 'all'));
    await saveTrackingDataToRealm([food]);
    expect(stored()?.imagePath).toBeNull();

    localDatabase.write(() => localDatabase.create('MealItem', { realmIdString: 'm', imagePath: 'own', needsImageSync: true }, 'all'));
    await saveTrackingDataToRealm([{ ...food, timestampLastModified: at(9).toISOString() }]);
    expect(stored()).toMatchObject({ imagePath: 'own', needsImageSync: true });
  });

  test('links the foods of a meal once the food database has been downloaded', async () => {
    const meals = ['untouched', 'changed'].map((realmIdString) => ({ realmIdString, foodItemSchemas: [{ id: 1 }, { id: 2 }] }));
    await saveTrackingDataToRealm([downloaded({ trackingType: 'food', mealItems: meals })]);
    createFoodItems([{ id: 3, name: 'Reis' }]);
    await saveTrackingDataToRealm([downloaded({ trackingType: 'food', mealItems: meals })]);
    localDatabase.write(() => localDatabase.create('MealItem', { realmIdString: 'changed', foodItemSchemas: [{ id: 3 }] }, 'all'));
    createFoodItems([
      { id: 1, name: 'Apfel' },
      { id: 2, name: 'Brot' },
    ]);
    const foods = localDatabase.objects('MealItem').map(({ foodItemSchemas }) => foodItemSchemas.map(({ name }) => name));
    expect(foods).toEqual([
      ['Apfel', 'Brot'],
      ['Reis', 'Apfel', 'Brot'],
    ]);
  });

  test('keeps the local version of a meal that is marked for upload', async () => {
    const meal = Object.assign(new MealItem(), { realmIdString: 'm', name: 'Suppe', needsSync: true });
    saveMealItem(meal);
    await saveTrackingDataToRealm([downloaded({ trackingType: 'food', mealItems: [{ realmIdString: 'm' }] })]);
    const [stored] = localDatabase.objects('TrackingData')[0]?.mealItems ?? [];
    expect(stored && mapRealmMealItemToMealItem(stored).name).toBe('Suppe');
  });
});
