/*
 * Checks the promise of the diet from end to end: for each tag that a user can avoid, the test
 * server's answers and the app's own selection code must not offer a food with that tag. One
 * server, one session and one local database serve all tests. Each test sets the allergies of the
 * shared account before it sends requests, so the order of the tests doesn't matter.
 */
import { createFoodItemsAllSchemas, localDatabase, openLocalDatabase } from '@kelvo/database';

import { type Account } from '../../../../server/src/accounts/accountTypes';
import { accountByEmail } from '../../../../server/src/accounts';
import { allergenNames, foods, tags } from '../../../../server/src/food';
import { recipeById, recipes } from '../../../../server/src/recipes/recipes';
import { createDevice, openTestApp } from '../../../../server/src/testing/testApp';
import { type RecipeFilterCategories, type RecipeResultsPage, type V2Recipe } from '../Api';
import { getQueriedFoodItems, sortedFoods } from '../Articles/foodLists/model/foodSelection';
import { substitutesOf } from '../Recipe/model/offers';
import { avoidedTags } from '.';

/** The tags that a user can avoid. Cross-allergies are not among them: such foods are only marked, because many users tolerate them. */
const avoidable = Object.entries(tags).filter(([, { filter }]) => filter === 'allergies' || filter === 'intolerances');

let server: Awaited<ReturnType<typeof open>>;

async function open() {
  const app = await openTestApp();
  const { session } = await app.signUp('ada@example.org', createDevice());
  const get = async <Answer>(path: string) => (await app.send('GET', `/api/${path}`, undefined, session)).data as Answer;
  // The tests write the allergies straight into this account object, and the requests that follow
  // are answered for them.
  return { app, get, account: accountByEmail(app.context, 'ada@example.org') as Account };
}

beforeAll(async () => {
  server = await open();
  await openLocalDatabase();
  const all: object[] = [];
  // Loads the foods in pages of 100: 250 foods would take the offsets 0, 100 and 200.
  for (let offset = 0; offset < foods.length; offset += 100) {
    all.push(...(await server.get<{ results: object[] }>(`v3/food-items/items/?limit=100&offset=${offset}`)).results);
  }
  createFoodItemsAllSchemas(all as never);
});
afterAll(() => server.app.close());

/**
 * A food with an unknown id counts as not holding the tag.
 */
const holds = (id: number, tag: number) => foods.find((food) => food.id === id)?.tags.some((one) => one.id === tag) ?? false;
/** Whether the tag is an allergen that the food's description advises to look for on the label. */
function isOnLabel(id: number, word: string): boolean {
  // Takes the part of the German description from the last full stop up to the advice to read the
  // list of ingredients. Without such advice the note is empty, and the result is false.
  const note = /[^.]*: Lies die Zutatenliste/.exec(foods.find((food) => food.id === id)?.description.de ?? '')?.[0] ?? '';
  // Only allergies have names to look for, so for an intolerance the result is false whatever the
  // note says.
  const names = tags[word]?.filter === 'allergies' ? allergenNames(word) : [];
  // Compares whole words in lower case, so a name inside a longer compound word is not found.
  return (note.toLowerCase().match(/\p{L}+/gu) ?? []).some((name) => names.includes(name));
}
/**
 * An unknown recipe counts as containing the tag, so that an unexpected id fails the test and
 * doesn't slip through. Ingredients without a linked food are skipped.
 */
const isDishWith = (tag: number) => (id: number) => recipeById(id)?.ingredients.some(({ food }) => food && holds(food.id, tag)) ?? true;

test.each(avoidable)('a user who must avoid %s is offered no dish, food or substitute that contains it', async (word, { id: tag }) => {
  const { get, account } = server;
  account.metadata.allergies = [word];
  const dishes = async (query: string) =>
    (await get<RecipeResultsPage<V2Recipe>>(`v2/recipes/?limit=100${query}`)).results.map((recipe) => recipe.id);
  // Dishes reach the user in three ways, which are checked together below: the curated lists, the
  // search by ingredient and the unfiltered search.
  const listed = (await get<{ results: { recipes: number[] }[] }>('recipes/lists/')).results.flatMap((list) => list.recipes);
  const suggested = await Promise.all(['Karotte', 'Ei', 'Reis', 'Lachs'].map((food) => dishes(`&ingredient=${encodeURIComponent(food)}`)));
  const all = await dishes('');
  // An empty answer would satisfy the next check without proving anything. The minimum of 100 for
  // foods and substitutes serves the same end.
  expect(all.length).toBeGreaterThan(0);
  expect([...all, ...listed, ...suggested.flat()].filter(isDishWith(tag))).toEqual([]);

  const { hiddenTags } = await get<{ hiddenTags: number[] }>('v2/programmes/food-lists/31/config/');
  const stored = localDatabase.objects('FoodItemSchema').map((food) => food);
  const selection = { onlyFavorites: false, searchTerm: '' };
  // Turns the ids of the hidden tags into the form of the filters: [3, 6] becomes { 3: true, 6:
  // true }.
  const taste = { favoriteFoodItemIds: [], tagFilters: Object.fromEntries(hiddenTags.map((id) => [id, true])) };
  // All foods get the same rating, so that the ratings make no difference between them.
  const rated = sortedFoods(stored, foods.map(({ id }) => ({ id, label: 'good' })) as never, 'de');
  const shown = getQueriedFoodItems(rated, selection, taste).map(({ food }) => food.id);
  expect(shown.length).toBeGreaterThan(100);
  expect(shown.filter((id) => holds(id, tag))).toEqual([]);

  const avoided = avoidedTags(await get<RecipeFilterCategories>('v2/recipes/filters/'));
  const substitutes = foods.flatMap(({ substitutes: ids }) => substitutesOf({ substitutes: [...ids] }, avoided));
  expect(substitutes.length).toBeGreaterThan(100);
  // Stricter than the check of the foods above: a substitute must not even carry the advice to
  // look for the allergen on its label.
  expect(substitutes.filter(({ id }) => holds(id, tag) || isOnLabel(id, word))).toEqual([]);
});

test('a single recipe can be opened although the user must avoid an ingredient, and names that ingredient', async () => {
  const { get, account } = server;
  account.metadata.allergies = ['fish'];
  // The fallbacks to 0 only satisfy the types as long as the tag and such a recipe exist.
  const { id = 0 } = recipes.find((recipe) => isDishWith(tags.fish?.id ?? 0)(recipe.id)) ?? {};
  expect(await get<V2Recipe>(`v2/recipes/${id}`)).toMatchObject({ avoided: ['Fisch'], isTolerated: false });
});
