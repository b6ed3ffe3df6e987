/*
 * Plays handovers of the journal between users on one device and checks what is removed, what is
 * kept for the user who left, and what comes back. Each test starts with an empty database and
 * makes `ada` the owner, then lets another user sign in or deletes the journal. The tests look at
 * the stored records, and one also at the size of the database file, since deleted data must leave
 * that too.
 */
import { files } from '@kelvo/platform/files';
import { saveEverything } from '@kelvo/platform/restart';

import { REALM_PATH } from '../encryption';
import { CustomFoodItem } from '../food/CustomFoodItem';
import { createFoodItems } from '../food/foodDatabase';
import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { MealItem } from '../tracking/MealItem';
import { saveTrackingDataArrayToRealm } from '../tracking/saveTracking';
import { getTrackingDataToSync } from '../tracking/sync/syncTracking';
import { TrackingData } from '../tracking/TrackingData';
import { deleteJournal, takeOverJournal } from './journalOwner';
import { type PersonalRecords } from './personalRecords';

beforeEach(emptyDatabase);

/**
 * `true` keeps all records of a type for the returning user, a query keeps the matches, and
 * `false` keeps none for their own sake. Meals, custom foods and medications still survive when a
 * kept entry links to them, because links are followed while copying.
 */
const personal: PersonalRecords = {
  TrackingData: 'needsSync == true',
  MealItem: false,
  CustomFoodItem: false,
  Medication: false,
  Reminder: true,
  Article: { properties: ['progress'], onlyHere: 'progress == 1' },
};

const countOf = (type: 'FoodItemSchema' | 'Medication' | 'MedicationUnit' | 'UserSetting') => localDatabase.objects(type).length;

test('gives a returning user the unsent entries back, and keeps the records that all users share', async () => {
  // Nobody owns the empty database yet, so no one leaves and nothing is set aside.
  takeOverJournal('ada', personal);
  createFoodItems([{ id: 7, name: 'Reis', group: { id: 1 }, tags: [] }]);
  localDatabase.write(() => {
    localDatabase.create('MedicationUnit', { id: 1, name: 'ml', deleted: false });
    localDatabase.create('Medication', { id: 5, name: 'Tropfen', defaultUnit: { id: 1 }, deleted: false });
    localDatabase.create('UserSetting', { realmIdString: 's', language: 'en' });
  });
  const meal = Object.assign(new MealItem(), {
    name: 'Suppe',
    foodItemSchemas: [{ id: 7 }],
    customFoodItems: [new CustomFoodItem('k', 'Omas Brühe')],
    imagePath: 'photo',
    needsImageSync: true,
  });
  await saveTrackingDataArrayToRealm([
    Object.assign(new TrackingData('food'), { mealItems: [meal] }),
    Object.assign(new TrackingData('medications2'), { medication: { id: 5 }, medicationUnit: { id: 1 }, value: 2500 }),
    Object.assign(new TrackingData('bloating'), { tagsArray: ['vomiting', 'Sauna'], value: 75, deleted: true }),
  ]);
  const unsent = JSON.stringify(getTrackingDataToSync());
  // Makes sure that the custom food, reached through entry and meal, is part of the text compared
  // later.
  expect(unsent).toContain('Omas Brühe');

  const reminder = { realmIdString: 'r', hour: 9, minute: 30, isActive: true, isDeleted: false };
  localDatabase.write(() => localDatabase.create('Reminder', reminder));

  takeOverJournal('ben', personal);
  expect(localDatabase.objects('Reminder').length).toBe(0);
  expect(getTrackingDataToSync()).toEqual([]);
  // `Medication` is listed in `personal` and is emptied. The other three types aren't listed, so a
  // handover leaves them alone.
  expect((['FoodItemSchema', 'MedicationUnit', 'UserSetting', 'Medication'] as const).map(countOf)).toEqual([1, 1, 1, 0]);
  takeOverJournal('ada', personal);
  // `unsent` is already JSON, so the restored entries take the same trip: dates become strings and
  // undefined properties disappear on both sides.
  expect(JSON.parse(JSON.stringify(getTrackingDataToSync()))).toEqual(JSON.parse(unsent));
  expect(localDatabase.objects('Reminder')[0]).toMatchObject(reminder);
});

test('removes and restores only the user’s own properties of shared records', () => {
  const articles = () => localDatabase.objects('Article').map(({ title, progress }) => [title, progress]);
  takeOverJournal('ada', personal);
  localDatabase.write(() => {
    localDatabase.create('Article', { id: 1, title: 'finished here', progress: 1 });
    localDatabase.create('Article', { id: 2, title: 'known to the server', progress: 0.5 });
  });
  takeOverJournal('ben', personal);
  // The articles stay, but `progress` falls back to its default in both, whether or not its value
  // was kept for `ada`.
  expect(articles()).toEqual([
    ['finished here', 0],
    ['known to the server', 0],
  ]);
  takeOverJournal('ada', personal);
  // Progress 1 matched the `onlyHere` query and was kept with the article's key. 0.5 didn't match,
  // so it isn't restored.
  expect(articles()).toEqual([
    ['finished here', 1],
    ['known to the server', 0],
  ]);
});

test.each<[string, () => unknown]>([
  ['somebody else signs in', () => takeOverJournal('ben', personal)],
  ['the account is deleted', deleteJournal],
])('erases the old journal from the file before the next restart when %s', async (_, end) => {
  takeOverJournal('ada', personal);
  // 9 characters times 5000 make 45,000, enough for the file size to show whether the text is
  // still in it.
  const text = 'Bauchweh '.repeat(5000);
  // With `needsSync` false the entry doesn't match the query in `personal`. Otherwise its text
  // would be kept for `ada` and stay in the file.
  localDatabase.write(() => localDatabase.create('TrackingData', { ...new TrackingData('notes'), text, needsSync: false }));
  await localDatabase.flush();
  expect((await files.stat(REALM_PATH)).size).toBeGreaterThan(text.length);
  // The result isn't awaited, so `saveEverything` has to wait for the erasure by itself.
  void end();
  expect(await saveEverything()).toEqual([]);
  expect((await files.stat(REALM_PATH)).size).toBeLessThan(text.length);
});

test('keeps unsent entries when a handover was interrupted and another user signs in next', () => {
  takeOverJournal('ada', personal);
  localDatabase.write(() => localDatabase.create('TrackingData', { ...new TrackingData('notes'), text: 'unsent', needsSync: true }));
  // `endHandover` is never called, so the copy kept for `ada` outlives her return. When she leaves
  // again, that copy stays as it is, and her next sign-in restores the entry from it. The empty
  // record made for `ben` holds nothing and is deleted when he leaves.
  for (const user of ['ben', 'ada', 'ben', 'ada']) {
    takeOverJournal(user, personal);
  }
  expect(getTrackingDataToSync().map(({ text }) => text)).toEqual(['unsent']);
});
