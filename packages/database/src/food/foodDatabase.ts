/*
 * Writes downloaded foods, groups and tags to the local database and looks them up by id. A
 * complete download first stores the distinct groups and tags, each in its own write, and then all
 * foods in a single one. While being stored, a food's downloaded group is exchanged for the stored
 * record with the same id. Once the foods exist, meals that were waiting for them are linked.
 */
import { localDatabase } from '../localDatabase';
import { type Stored } from '../recordTypes';
import { linkAwaitedFoods } from './awaitedFoods';
import { FoodGroupSchema, FoodTagSchema } from './foodRecords';

interface DownloadedGroup {
  id?: number | null;
  name?: string | null;
  order?: number | null;
  image?: string | null;
}

interface DownloadedTag {
  id?: number | null;
  name?: string | null;
}

/** A food as the server sends it; the other properties are those of the stored type. */
export interface DownloadedFoodItem {
  id: number;
  name?: string | null;
  group?: DownloadedGroup | null;
  tags?: readonly DownloadedTag[] | null;
}

/**
 * A missing id gives null without a lookup. The check is for the type and not for truthiness, so 0
 * counts as an id.
 */
function storedWithId<Name extends 'FoodItemSchema' | 'FoodGroupSchema' | 'FoodTagSchema'>(type: Name, id: number | null | undefined) {
  return typeof id === 'number' ? localDatabase.objectForPrimaryKey(type, id) : null;
}

export const getFoodItemById = (id: number) => storedWithId('FoodItemSchema', id);
export const getFoodGroupById = (id: number) => storedWithId('FoodGroupSchema', id);
export const getFoodTagById = (id: number) => storedWithId('FoodTagSchema', id);

export function createFoodGroup(group: DownloadedGroup): void {
  localDatabase.write(() => localDatabase.create('FoodGroupSchema', group, 'all'));
}

export function createFoodTag(tag: DownloadedTag): void {
  localDatabase.write(() => localDatabase.create('FoodTagSchema', tag, 'all'));
}

/** Replaces a stored group or tag. Properties that the server omits are cleared. */
function replace(type: 'FoodGroupSchema' | 'FoodTagSchema', stored: { id: number }, incoming: DownloadedGroup): void {
  if (typeof incoming.id !== 'number') {
    return;
  }
  const { properties } = type === 'FoodGroupSchema' ? FoodGroupSchema.schema : FoodTagSchema.schema;
  // Names every property of the schema, with undefined for those that the server omitted. Passing
  // `incoming` directly would leave their old values in place.
  const values = Object.fromEntries(Object.keys(properties).map((name) => [name, Reflect.get(incoming, name)]));
  // The stored id comes last so that it wins over the incoming one, and the write hits the
  // existing record.
  localDatabase.write(() => localDatabase.create(type, { ...values, id: stored.id }, 'all'));
}

export const updateFoodGroup = (stored: Stored<'FoodGroupSchema'>, incoming: DownloadedGroup) =>
  replace('FoodGroupSchema', stored, incoming);
export const updateFoodTag = (stored: Stored<'FoodTagSchema'>, incoming: DownloadedTag) => replace('FoodTagSchema', stored, incoming);

function firstOfEach<Item>(items: readonly Item[], nameOf: (item: Item) => unknown): Item[] {
  const seen = new Set<unknown>();
  // `add` returns the set, which is truthy, so an item passes the first time its key is seen and
  // fails afterwards.
  return items.filter((item) => !seen.has(nameOf(item)) && seen.add(nameOf(item)));
}

/**
 * Groups are told apart by name, not by id: of { id: 1, name: "Obst" } and { id: 2, name: "Obst" }
 * just the first remains. Tags are told apart by id.
 */
export function getDistinctFilteredGroups(items: readonly DownloadedFoodItem[]): DownloadedGroup[] {
  return firstOfEach(
    items.flatMap(({ group }) => group ?? []),
    ({ name }) => name,
  );
}

export function getDistinctFilteredTags(items: readonly DownloadedFoodItem[]): DownloadedTag[] {
  return firstOfEach(
    items.flatMap(({ tags }) => tags ?? []),
    ({ id }) => id,
  );
}

/**
 * The group becomes null when its id is missing or not stored.
 */
const withStoredGroup = (item: DownloadedFoodItem) => ({ ...item, group: storedWithId('FoodGroupSchema', item.group?.id) });

/**
 * Tags that are not stored are dropped, and a missing list becomes an empty one, which clears the
 * tags of a food that already exists.
 */
const withStoredGroupAndTags = (item: DownloadedFoodItem) => ({
  ...withStoredGroup(item),
  tags: (item.tags ?? []).flatMap(({ id }) => storedWithId('FoodTagSchema', id) ?? []),
});

/** Also stores the food's tags, except those without an id. */
export function createFoodItem(item: DownloadedFoodItem): void {
  // These tags are handed over as downloaded, not exchanged for stored records, so that creating
  // the food stores them as well.
  const tags = (item.tags ?? []).filter(({ id }) => typeof id === 'number');
  localDatabase.write(() => localDatabase.create('FoodItemSchema', { ...withStoredGroup(item), tags }, 'all'));
}

export function createFoodItems(items: readonly DownloadedFoodItem[]): void {
  localDatabase.write(() => {
    for (const item of items) {
      localDatabase.create('FoodItemSchema', withStoredGroupAndTags(item), 'all');
    }
    // Runs after the loop, when the new foods can be found, and inside the same write, which it
    // requires.
    linkAwaitedFoods();
  });
}

export function updateFoodItem(item: DownloadedFoodItem): void {
  // Without tags in the download, `values` has no new list and the stored tags stay. An empty list
  // does count as sent and removes them.
  const values = item.tags ? withStoredGroupAndTags(item) : withStoredGroup(item);
  localDatabase.write(() => localDatabase.create('FoodItemSchema', values, 'all'));
}

/** Must run before the foods are stored, because foods link to their groups and tags. */
export function storeGroupsAndTags(items: readonly DownloadedFoodItem[]): void {
  for (const group of getDistinctFilteredGroups(items)) {
    const stored = storedWithId('FoodGroupSchema', group.id);
    if (stored) {
      // An existing group is replaced instead of created again, because creating it would keep the
      // properties that the server no longer sends.
      updateFoodGroup(stored, group);
    } else if (typeof group.id === 'number') {
      createFoodGroup(group);
    }
  }
  for (const tag of getDistinctFilteredTags(items)) {
    const stored = storedWithId('FoodTagSchema', tag.id);
    if (stored) {
      updateFoodTag(stored, tag);
    } else if (typeof tag.id === 'number') {
      createFoodTag(tag);
    }
  }
}

/** Stores the first complete download. */
export function createFoodItemsAllSchemas(items: readonly DownloadedFoodItem[]): void {
  storeGroupsAndTags(items);
  createFoodItems(items);
}
