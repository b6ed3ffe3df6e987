/*
 * Tests that addToTracking builds the tracking entries from a recipe and hands them over before it
 * opens the tracking screen. The foods are looked up in a real local database, which is filled
 * once with two foods before the tests. entriesOf runs the function with recording callbacks,
 * checks their order and arguments for every test, and returns the entries.
 */
import { createFoodItemsAllSchemas, openLocalDatabase, type TrackingData } from '@kelvo/database';

import { type V2Recipe } from '../../../Api';
import { addToTracking } from './addToTracking';

const food = (id: number, name: string) => ({ id, name, tags: [], substitutes: [], description: '', allergens: [], crossReactions: [] });
const soup: V2Recipe = {
  id: 7,
  name: 'Kürbissuppe',
  image: 'https://pictures.example/soup.jpg',
  cookingTime: 20,
  workTime: 15,
  portions: '2',
  ingredients: [],
  preparation: '',
  is_favourite: false,
  category: 1,
  subcategory: 11,
};

function entriesOf(recipe: V2Recipe) {
  const order: string[] = [];
  let entries: readonly TrackingData[] = [];
  addToTracking({
    recipe,
    initTracking: (all, isEditionMode, category) => {
      entries = all;
      order.push(`${isEditionMode} ${category}`);
    },
    navigateToTracking: () => order.push('open'),
  });
  expect(order).toEqual(['false foodCategory', 'open']);
  return entries;
}

beforeAll(async () => {
  await openLocalDatabase();
  createFoodItemsAllSchemas([food(12, 'Möhre'), food(40, 'Kürbis')]);
});

test('creates a new entry with the recipe as its only meal and each of its foods once', () => {
  // Of the foods 40, 12, null, 40 and 999, null is dropped, 999 is not in the database and 40
  // matches once. The result follows the database: 12 (Möhre), then 40 (Kürbis).
  const ingredients = [40, 12, null, 40, 999].map((foodItem, id) => ({ id, name: `Zutat ${id}`, foodItem }));
  const entries = entriesOf({ ...soup, ingredients });
  // The other entries must be kept, although only the one for food is marked as tracked.
  expect(entries).toHaveLength(21);
  const [entry] = entries.filter(({ didTrack }) => didTrack);
  const [meal] = entry?.mealItems ?? [];
  expect(entry).toMatchObject({ trackingType: 'food', mealItems: [{ name: 'Kürbissuppe', imagePath: soup.image, recipe: { id: 7 } }] });
  expect(meal?.foodItemSchemas.map(({ name }) => name)).toEqual(['Möhre', 'Kürbis']);
});

test('creates a meal without foods when the recipe lists no ingredients', () => {
  // Both an empty and a missing list give an empty query, for which the database isn't asked.
  for (const recipe of [soup, { ...soup, ingredients: undefined }]) {
    expect(entriesOf(recipe)[2]).toMatchObject({ didTrack: true, mealItems: [{ name: 'Kürbissuppe', foodItemSchemas: [] }] });
  }
});
