/*
 * Runs the selection of substitutes and recipes against a real local database, filled anew for
 * each case. The last test needs no database: it compares the reflux filter with the server's own
 * diet rule, food by food.
 */
import { createFoodItemsAllSchemas, localDatabase, openLocalDatabase } from '@kelvo/database';

import { type Food, foods } from '../../../../../server/src/food';
import { diets } from '../../../../../server/src/recipes/contents';
import { recipesWith, substitutesOf, suitsReflux } from './offers';

const [milk, nuts] = [3, 6];
const food = (id: number, ...tags: number[]) => ({
  id,
  name: `Food ${id}`,
  tags: tags.map((tag) => ({ id: tag, name: '' })),
  substitutes: [],
  description: '',
  allergens: [],
  crossReactions: [],
});
/**
 * The ingredients are stored as JSON text, which the recipe mapper has to parse before
 * `recipesWith` can read the food ids.
 */
const dish = (id: number, ...foods: number[]) => ({
  id,
  name: `Dish ${id}`,
  published: true,
  ingredients: JSON.stringify(foods.map((foodItem) => ({ name: '', foodItem }))),
});

/**
 * Everything is deleted first, because the database outlives a single case, and recipes of an
 * earlier one would turn up in the results.
 */
async function store(dishes: readonly object[]): Promise<void> {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
  createFoodItemsAllSchemas([food(1), food(2, milk), food(3, nuts)] as never);
  localDatabase.write(() => dishes.forEach((one) => localDatabase.create('Recipe', one as never, 'all')));
}

// With nuts avoided, food 3 drops out, which leaves substitute 2, and dish 2 goes with it. Dish 3
// appears in no row because it lacks food 1, and substitute 99 because it isn't stored.
test.each([
  [[], [2, 3], [1, 2]],
  [[nuts], [2], [1]],
  [[milk], [3], [1, 2]],
  [[milk, nuts], [], [1]],
])('when the tags %j must be avoided, offers the substitutes %j and the recipes %j', async (avoided, foods, dishes) => {
  await store([dish(1, 1), dish(2, 1, 3), dish(3, 2)]);
  const tags = new Set(avoided);
  expect(substitutesOf({ substitutes: [2, 3, 99] }, tags).map(({ id }) => id)).toEqual(foods);
  expect(recipesWith({ id: 1 }, tags).map(({ id }) => id)).toEqual(dishes);
});

test('does not offer a recipe with an ingredient that is missing in the local database', async () => {
  await store([dish(1, 1), dish(2, 1, 99)]);
  expect(recipesWith({ id: 1 }, new Set([nuts])).map(({ id }) => id)).toEqual([1]);
});

// Comparing the complete lists of names makes the test fail for a food that only one side accepts,
// in either direction.
test('`suitsReflux` accepts exactly the foods that the server allows in recipes for heartburn', () => {
  const forHeartburn = diets.find(({ id }) => id === 104);
  const isAllowed = (one: Food) => forHeartburn?.allows({ portions: 1, ingredients: [{ food: one, text: { de: '', en: '' } }] } as never);
  const names = (some: readonly Food[]) => some.map(({ name }) => name.en);
  expect(names(foods.filter(suitsReflux))).toEqual(names(foods.filter(isAllowed)));
});
