import { uuid1 } from '@kelvo/platform/cryptography';
import { type ObjectDatabase, type StoredRecord } from '@kelvo/platform/objectDatabase';

import { type RecordName, type RecordTypes, type Stored } from './recordTypes';

interface Upgrade {
  oldDatabase: ObjectDatabase;
  newDatabase: ObjectDatabase;
}

/** Changes to stored values, for files older than the given schema version. Added or removed properties need no step. */
const steps: [version: number, change: (upgrade: Upgrade) => void][] = [
  [8, ({ newDatabase }) => newDatabase.deleteAll()],
  [10, (upgrade) => makeMealsFirst(upgrade, () => true)],
  [11, (upgrade) => recordsOf(upgrade, 'MealItem').forEach((meal) => (meal.foodItems = []))],
  [14, (upgrade) => makeMealsFirst(upgrade, ({ orderingNumber }) => orderingNumber !== 0)],
  [15, correctPeriodValues],
  [27, (upgrade) => recordsOf(upgrade, 'CustomTag').forEach((tag) => (tag.deleted = false))],
  [28, (upgrade) => recordsOf(upgrade, 'Reminder').forEach((reminder) => (reminder.isDeleted = false))],
  [
    48,
    (upgrade) =>
      recordsOf(upgrade, 'AccountInfo')
        .slice(0, 1)
        .forEach((account) => (account.didRestoreiOSAccountAfterAppMigration = true)),
  ],
  [49, takeOverPreferences],
  [51, ({ newDatabase }) => newDatabase.deleteAll('Recipe')],
  [52, orderRecipeCategories],
  [67, linkFoodsOfMeals],
  [90, takeOverPrivacyVersion],
  [102, prepareForSeveralDiseases],
  [103, (upgrade) => recordsOf(upgrade, 'ArticleFoodListItem').forEach((item) => (item.realmId = uuid1()))],
  [114, makeRoomForNewCategories],
];

export function onMigration(oldDatabase: ObjectDatabase, newDatabase: ObjectDatabase): void {
  for (const [version, change] of steps) {
    if (oldDatabase.schemaVersion < version) {
      change({ oldDatabase, newDatabase });
    }
  }
}

const recordsOf = <Name extends RecordName>({ newDatabase }: Upgrade, type: Name) => newDatabase.objects<RecordTypes[Name]>(type).slice();

function oldRecordsOf({ oldDatabase }: Upgrade, type: string): StoredRecord<Record<string, unknown>>[] {
  return oldDatabase.schema.some(({ name }) => name === type) ? oldDatabase.objects(type).slice() : [];
}

/** Pairs each record with its version before the migration. Both databases list the records in the same order. */
function pairsOf<Name extends RecordName>(upgrade: Upgrade, type: Name) {
  const before = oldRecordsOf(upgrade, type);
  return recordsOf(upgrade, type).flatMap((record, position) => {
    const old = before[position];
    return old ? [{ old, record }] : [];
  });
}

const listOf = (value: unknown): unknown[] => Array.from((value as Iterable<unknown> | null | undefined) ?? []);

/** Sets the position of meals to 0: a food entry has exactly one meal, at position 0. */
function makeMealsFirst(upgrade: Upgrade, isWrong: (meal: Stored<'MealItem'>) => boolean) {
  for (const record of recordsOf(upgrade, 'TrackingData')) {
    const [meal] = record.mealItems;
    if (record.trackingType === 'food' && meal && isWrong(meal)) {
      meal.orderingNumber = 0;
      record.needsSync = true;
    }
  }
}

function correctPeriodValues(upgrade: Upgrade) {
  for (const record of recordsOf(upgrade, 'TrackingData')) {
    if (record.trackingType === 'periodCycle' && record.value === 99) {
      record.value = 100;
      record.needsSync = true;
    }
  }
}

function takeOverPreferences(upgrade: Upgrade) {
  for (const { old, record } of pairsOf(upgrade, 'AccountInfo')) {
    const preferences = (old.userPreferences ?? {}) as Record<string, unknown>;
    record.foodItemRecentlyUsedIds = listOf(preferences.foodItemRecentlyUsedIds) as string[];
    record.favouriteRecipesId = listOf(preferences.favouriteRecipesId) as number[];
  }
}

function orderRecipeCategories(upgrade: Upgrade) {
  for (const category of [...recordsOf(upgrade, 'RecipeCategory'), ...recordsOf(upgrade, 'RecipeSubcategory')]) {
    category.order = category.id;
  }
}

function linkFoodsOfMeals(upgrade: Upgrade) {
  const foods = new Map(recordsOf(upgrade, 'FoodItemSchema').map((food) => [food.id, food]));
  for (const meal of recordsOf(upgrade, 'MealItem')) {
    meal.foodItemSchemas = meal.foodItems.flatMap(({ id }) => foods.get(id) ?? []);
    meal.foodItems = [];
  }
}

function takeOverPrivacyVersion(upgrade: Upgrade) {
  for (const { old, record } of pairsOf(upgrade, 'AccountInfo')) {
    record.acceptedPrivacyVersion = Number(old.lastAcceptedPPVersion ?? 0);
  }
}

function prepareForSeveralDiseases(upgrade: Upgrade) {
  recordsOf(upgrade, 'Program').forEach((program) => (program.disease = ''));
  recordsOf(upgrade, 'AccountInfo').forEach((account) => (account.diseases = ['IBS']));
}

const newCategories = [
  { categoryType: 'weightCategory', isActive: true, indexPosition: 8 },
  { categoryType: 'heartburnAndRefluxCategory', isActive: true, indexPosition: 5 },
  { categoryType: 'stomachProblemsCategory', isActive: true, indexPosition: 4 },
];

function makeRoomForNewCategories(upgrade: Upgrade) {
  // A user who never changed the order has no elements and gets the new default order.
  if (oldRecordsOf(upgrade, 'TrackingCategoryElement').length === 0) {
    return;
  }
  for (const { old, record } of pairsOf(upgrade, 'TrackingCategoryElement')) {
    const position = Number(old.indexPosition);
    record.indexPosition = position > 5 ? position + 3 : position > 3 ? position + 2 : position;
  }
  for (const category of newCategories) {
    upgrade.newDatabase.create('TrackingCategoryElement', category, 'all');
  }
}
