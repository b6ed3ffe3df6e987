import { accountByEmail } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { tags } from '../food';
import { answerForDemo } from '../questionnaires';
import { createDevice, openTestApp } from '../testing/testApp';
import { contains, isGentle } from './contents';
import { type Recipe } from './recipeFile';
import { recipeById, recipeByName, recipes } from './recipes';

interface Listed {
  id: number;
  name: string;
  is_favourite: boolean;
}
interface Pages {
  results: Listed[];
  next: string | null;
}

async function openRecipes() {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const account = accountByEmail(server.context, 'ada@example.org') as Account;
  const get = async <T = Pages>(address: string) =>
    (await server.send('GET', address, undefined, { 'Accept-Language': 'en', ...session })).data as T;
  const post = (address: string, body: object) => server.send('POST', `/api/v2/recipes/${address}/`, body, session);
  /** The recipes of all pages of a list. */
  const list = async (query: string): Promise<Recipe[]> => {
    const found: Listed[] = [];
    for (let next: string | null = `/api/v2/recipes/?limit=10&${query}`; next;) {
      const page: Pages = await get(next);
      found.push(...page.results);
      next = page.next;
    }
    return found.map(({ id }) => recipeById(id) as Recipe);
  };
  return { ...server, session, account, get, post, list };
}

test('leaves recipes that the user must avoid out of every list and search, whatever the request’s filters are', async () => {
  const { account, get, post, list, close } = await openRecipes();
  const all = await list('');
  expect(all).toEqual(recipes);

  account.metadata.allergies.push('milk');
  expect((await post('filters', { filter_category: 'Allergies', active_options: [tags.egg?.id] })).status).toBe(200);
  expect((await post('filters', { filter_category: 'Intolerances', active_options: [tags.histamine?.id] })).status).toBe(200);
  // One unknown option makes the server refuse the whole request.
  expect((await post('filters', { filter_category: 'Allergies', active_options: [tags.egg?.id, 999] })).status).toBe(400);
  expect(await get('/api/v2/recipes/filters/')).toMatchObject({
    Allergies: expect.arrayContaining([
      { id: tags.egg?.id, name: 'Egg', is_active: true, is_locked: false },
      { id: tags.milk?.id, name: 'Milk protein', is_active: true, is_locked: true },
      { id: tags.nuts?.id, name: 'Tree nuts', is_active: false, is_locked: false },
    ]),
  });

  const isTolerated = (recipe: Recipe) => !contains(recipe, 'milk', 'egg', 'histamine');
  expect(await list('')).toEqual(all.filter(isTolerated));
  for (const query of ['category_id=2', 'subcategory_id=12', 'allergens=6', 'search=rice', 'ingredient=Carrot', 'ingredient=Egg']) {
    expect((await list(query)).filter((recipe) => !isTolerated(recipe))).toEqual([]);
  }
  const { results } = await get<{ results: { recipes: number[] }[] }>('/api/recipes/lists/');
  expect(results.flatMap((one) => one.recipes).filter((id) => !isTolerated(recipeById(id) as Recipe))).toEqual([]);

  account.metadata.groups.push('flare_up');
  const gentle = await list('');
  expect(gentle.length).toBeGreaterThan(0);
  expect(gentle).toEqual(all.filter((recipe) => isTolerated(recipe) && isGentle(recipe)));
  account.metadata.groups = ['post_flare_up'];
  const afterwards = await list('');
  expect(afterwards).toEqual(expect.arrayContaining(gentle));
  expect(afterwards.length).toBeLessThan(all.filter(isTolerated).length);
  expect(afterwards.filter((recipe) => contains(recipe, 'galactans', 'spicy', 'nuts', 'lactose'))).toEqual([]);
  close();
});

test('the account data contain the allergies that are ticked in the filters, until they are unticked', async () => {
  const { account, session, send, post, close } = await openRecipes();
  account.metadata.allergies.push('milk');
  const address = '/api/v4/auth/metadata/';
  const allergies = async () => {
    const answers = [await send('GET', address, undefined, session), await send('PATCH', address, {}, session)];
    return answers.map(({ data }) => data.allergies);
  };
  await post('filters', { filter_category: 'Allergies', active_options: [tags.celery?.id, tags.milk?.id] });
  expect(await allergies()).toEqual([
    ['milk', 'celery'],
    ['milk', 'celery'],
  ]);
  await post('filters', { filter_category: 'Allergies', active_options: [] });
  expect(await allergies()).toEqual([['milk'], ['milk']]);
  close();
});

test('applies the filters and search words of the request on every page', async () => {
  const { get, list, close } = await openRecipes();
  const names = async (query: string) => (await list(query)).map(({ name }) => name);
  const page = await get('/api/v2/recipes/?limit=2&others=101&allergens=4&time_effort=203');
  expect(page.next).toMatch(/limit=2&others=101&allergens=4&time_effort=203&offset=2$/);
  const quick = await list('others=101&allergens=4&time_effort=203');
  expect(quick.filter((recipe) => contains(recipe, 'meat', 'fish', 'egg') || recipe.workTime + recipe.cookingTime > 45)).toEqual([]);

  expect((await names('search=rice noodles'))[0]).toBe('chicken-noodle-soup');
  expect(await names('search=spuds')).toEqual([]);
  expect((await list('search=egg')).every((recipe) => contains(recipe, 'egg'))).toBe(true);
  expect(await names('ingredient=Salmon')).toContain('salmon-with-potatoes');
  close();
});

test('lists all favourites, the newest first, also those that the user must avoid', async () => {
  const { account, get, post, close } = await openRecipes();
  const { id = 0 } = recipeByName('spinach-omelette') ?? {};
  const { id: other = 0 } = recipeByName('tofu-rice-bowl') ?? {};
  const choose = (recipe_id: number, is_favourite: unknown) => post('favourites', { recipe_id, is_favourite });
  const favourites = async (query = '') =>
    (await get<{ results: { recipe: Listed }[] }>(`/api/v2/recipes/favourites/?${query}`)).results.map(({ recipe }) => recipe.id);

  account.metadata.allergies.push('egg');
  await choose(id, true);
  expect((await choose(other, true)).data).toMatchObject({ is_favourite: true, recipe: { id: other, category: 2, subcategory: 21 } });
  expect([await favourites(), await favourites('category_id=1'), await favourites('search=tofu')]).toEqual([[other, id], [id], [other]]);
  expect((await get<Listed>(`/api/v2/recipes/${id}`)).is_favourite).toBe(true);
  await choose(other, false);
  expect(await favourites()).toEqual([id]);
  expect([(await choose(999, true)).status, (await choose(id, 'yes')).status]).toEqual([404, 400]);
  close();
});

test('skips no favourite on the next pages when the user removes some of the first page', async () => {
  const { get, post, close } = await openRecipes();
  const choose = (id: number, is_favourite: boolean) => post('favourites', { recipe_id: id, is_favourite });
  const ids = recipes.slice(0, 7).map(({ id }) => id);
  for (const id of ids.toReversed()) {
    await choose(id, true);
  }
  const found: number[][] = [];
  for (let next: string | null = '/api/v2/recipes/favourites/?limit=3'; next;) {
    const page: { results: { recipe: Listed }[]; next: string | null } = await get(next);
    found.push(page.results.map(({ recipe }) => recipe.id));
    if (found.length === 1) {
      await choose(ids[0] ?? 0, false);
      await choose(ids[1] ?? 0, false);
      await choose(ids[1] ?? 0, true); // added again by mistake, it is now the first of the list
    }
    next = page.next;
  }
  expect(found).toEqual([ids.slice(0, 3), ids.slice(3, 6), ids.slice(6)]);
  close();
});

test('a notice is due from the moment it applies until the app has shown it', async () => {
  const { account, context, get, post, close } = await openRecipes();
  const due = async () =>
    Object.entries(await get<Record<string, boolean>>('/api/v2/recipes/user-modal/')).flatMap(([name, isDue]) => (isDue ? [name] : []));
  const shown = async (modal_title: string) => {
    expect(await due()).toEqual([modal_title]);
    expect((await post('user-modal', { modal_title })).status).toBe(200);
    expect(await due()).toEqual([]);
  };
  account.metadata.groups = ['flare_up'];
  await shown('showCompleteT0ReminderModal'); // the other notices mention allergies, which are still unknown
  account.metadata.groups = [];
  answerForDemo(context, account, 'ibd-main', '2026-03-10T09:00:00.000Z');
  await shown('showIntroToFiltersModal');
  for (const _ of ['the first time', 'and again']) {
    account.metadata.groups = ['flare_up'];
    await shown('showSymptomFlareUpInfoModal');
    account.metadata.groups = ['post_flare_up'];
    await shown('showPostFlareUpInfoModal');
    account.metadata.groups = [];
    expect(await due()).toEqual([]);
  }
  close();
});
