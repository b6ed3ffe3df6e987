import { type ObjectSchema, openObjectDatabase } from '@kelvo/platform/objectDatabase';

import { databaseSchema, schemaVersion } from './databaseSchema';
import { onMigration } from './migrations';

let count = 0;

/** Creates a database with an older schema version and opens it with the current one. */
async function upgrade(version: number, records: [type: string, values: object][], oldSchema: readonly ObjectSchema[] = databaseSchema) {
  const path = `/documents/upgrade-${count++}.realm`;
  const old = await openObjectDatabase({ path, schema: oldSchema, schemaVersion: version });
  old.write(() => records.forEach(([type, values]) => old.create(type, values)));
  await old.close();
  return openObjectDatabase({ path, schema: databaseSchema, schemaVersion, onMigration });
}

const withoutType = (name: string) => databaseSchema.filter((schema: ObjectSchema) => schema.name !== name);

test('version 114 inserts the new categories into the order that the user has saved', async () => {
  const categories = ['food', 'water', 'stool', 'digestion', 'mental', 'medications', 'period', 'skin'];
  const database = await upgrade(
    113,
    categories.map((name, indexPosition) => [
      'TrackingCategoryElement',
      { categoryType: `${name}Category`, isActive: name !== 'water', indexPosition },
    ]),
  );
  const order = database.objects<{ categoryType: string; isActive: boolean; indexPosition: number }>('TrackingCategoryElement');
  expect(order.sorted('indexPosition').map(({ categoryType, indexPosition }) => `${indexPosition} ${categoryType}`)).toEqual([
    '0 foodCategory',
    '1 waterCategory',
    '2 stoolCategory',
    '3 digestionCategory',
    '4 stomachProblemsCategory',
    '5 heartburnAndRefluxCategory',
    '6 mentalCategory',
    '7 medicationsCategory',
    '8 weightCategory',
    '9 periodCategory',
    '10 skinCategory',
  ]);
  expect(order.filtered('isActive == false').map(({ categoryType }) => categoryType)).toEqual(['waterCategory']);
});

test('version 114 stores no order for a user who never changed it', async () => {
  expect((await upgrade(113, [])).objects('TrackingCategoryElement')).toHaveLength(0);
});

test('version 15 corrects the highest value of period entries and marks them for upload', async () => {
  const entry = { trackingType: 'periodCycle', needsSync: false, deleted: false };
  const database = await upgrade(14, [
    ['TrackingData', { ...entry, realmIdString: 'a', value: 99 }],
    ['TrackingData', { ...entry, realmIdString: 'b', value: 66 }],
    ['TrackingData', { ...entry, realmIdString: 'c', value: 99, trackingType: 'weight' }],
    ['TrackingData', { ...entry, realmIdString: 'd', trackingType: 'food' }],
  ]);
  const values = database
    .objects<{ value: number | null; needsSync: boolean }>('TrackingData')
    .map(({ value, needsSync }) => [value, needsSync]);
  expect(values).toEqual([
    [100, true],
    [66, false],
    [99, false],
    [null, false],
  ]);
});

test('version 67 replaces the old foods of meals with links to the food database', async () => {
  const meal = { realmIdString: 'm', foodItems: [{ id: 2 }, { id: 7 }, { id: 1 }], isFavourite: true };
  const database = await upgrade(66, [
    ['FoodItemSchema', { id: 1, name: 'Apfel' }],
    ['FoodItemSchema', { id: 2, name: 'Brot' }],
    ['MealItem', meal],
  ]);
  expect(database.objectForPrimaryKey('MealItem', 'm')?.toJSON()).toMatchObject({ foodItems: [], foodItemSchemas: [{ id: 2 }, { id: 1 }] });
});

test('copies lists and accepted versions from an old account record', async () => {
  const preferences: ObjectSchema = {
    name: 'UserPreferences',
    properties: { foodItemRecentlyUsedIds: 'list<text>', favouriteRecipesId: 'list<integer>' },
  };
  const account: ObjectSchema = {
    name: 'AccountInfo',
    primaryKey: 'realmIdString',
    properties: { realmIdString: 'text', lastAcceptedPPVersion: 'integer', userPreferences: 'link<UserPreferences>' },
  };
  const values = {
    realmIdString: 'a',
    lastAcceptedPPVersion: 3,
    userPreferences: { foodItemRecentlyUsedIds: ['5'], favouriteRecipesId: [8] },
  };
  const database = await upgrade(40, [['AccountInfo', values]], [...withoutType('AccountInfo'), account, preferences]);
  expect(database.objectForPrimaryKey('AccountInfo', 'a')?.toJSON()).toMatchObject({
    foodItemRecentlyUsedIds: ['5'],
    favouriteRecipesId: [8],
    acceptedPrivacyVersion: 3,
    diseases: ['IBS'],
  });
});

test("version 103 gives each food of an article's list a unique key", async () => {
  const item: ObjectSchema = { name: 'ArticleFoodListItem', properties: { id: 'integer', label: 'text' } };
  const database = await upgrade(
    102,
    [
      ['ArticleFoodListItem', { id: 1, label: 'good' }],
      ['ArticleFoodListItem', { id: 2, label: 'bad' }],
    ],
    [...withoutType('ArticleFoodListItem'), item],
  );
  const items = database.objects<{ realmId: string; label: string }>('ArticleFoodListItem');
  expect(items.map(({ label }) => label)).toEqual(['good', 'bad']);
  expect(new Set(items.map(({ realmId }) => realmId)).size).toBe(2);
});

test('empties a file older than version 8, except for the new categories', async () => {
  const database = await upgrade(7, [
    ['TrackingData', { realmIdString: 'a', trackingType: 'notes' }],
    ['TrackingCategoryElement', { categoryType: 'foodCategory', isActive: true, indexPosition: 0 }],
  ]);
  expect(database.objects('TrackingData')).toHaveLength(0);
  expect(database.objects('TrackingCategoryElement')).toHaveLength(3);
});
