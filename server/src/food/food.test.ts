import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { foodById, foods } from './foods';
import { groups } from './groups';
import { routes } from '.';
import { tags } from './tags';

/** The foods that the app's search puts first. */
const everyday =
  '3097 3093 3039 3005 3140 3096 3272 3186 3739 3275 3722 3046 3206 2997 3137 5504 3044 3132 3222 3705 3006 3176 3013 3008 3155 3003 3102 3196 3144 3018 5575 3202 3730 5542 3012 2992 3083 3041 3208 3080 3133 3078 3147 3094 3135 3091 3052 3590 3588 3027 3082';

interface Item {
  id: number;
  name: string;
  image: string;
  group: { id: number; name: string; image: string };
  tags: { id: number; name: string }[];
  allergens: string[];
  crossReactions: string[];
}

interface Page<T> {
  results: T[];
  next: string | null;
}

function server() {
  const clock = { seconds: 1_750_000_000 };
  const state: Record<string, Record<string, object>> = {};
  const context = {
    now: () => new Date(clock.seconds * 1000),
    account: () => ({ id: 'a' }),
    state: (name: string) => (state[name] ??= {}),
    save() {},
  } as unknown as ServerContext;
  const app = new Hono().route('/api', routes(context));
  const all = async <T>(address: string, language = 'de'): Promise<T[]> => {
    const response = await app.request(address, { headers: { 'Accept-Language': language } });
    const { results, next } = (await response.json()) as Page<T>;
    return next ? [...results, ...(await all<T>(next, language))] : results;
  };
  return { app, all, state, clock };
}

const itemsAddress = '/api/v3/food-items/items/?limit=100&offset=0';
const filtersAddress = '/api/v3/food-items/filters/?limit=50&offset=0';

test('foods have unique ids and names, suitable substitutes and plausible ratings', () => {
  expect(foods.length).toBeGreaterThanOrEqual(400);
  expect(foodById.size).toBe(foods.length);
  expect(everyday.split(' ').filter((id) => !foodById.has(Number(id)))).toEqual([]);
  expect(
    foods.filter(({ id, substitutes }) => substitutes.some((other) => other === id || !foodById.has(other))).map(({ id }) => id),
  ).toEqual([]);
  // A substitute must not contain an allergen that the food itself doesn't have, because users would not expect it.
  const allergens = Object.values(tags).filter((tag) => tag.filter === 'allergies' || tag === tags.lactose);
  const bringsOneIn = ({ tags: own, substitutes }: (typeof foods)[number]) =>
    substitutes.some((id) => allergens.some((tag) => !own.includes(tag) && foodById.get(id)?.tags.includes(tag)));
  expect(foods.filter(bringsOneIn).map(({ name }) => name.de)).toEqual([]);
  // Foods of which guidelines advise small amounts are never rated as good, even when they are low in FODMAPs.
  expect(foods.filter(({ tolerance: { label, cannotBeGood } }) => label === 'good' && cannotBeGood)).toEqual([]);
  for (const unhealthy of ['Schnaps', 'Schinken', 'Speck', 'Pommes frites']) {
    expect([unhealthy, foods.find(({ name }) => name.de === unhealthy)?.tolerance]).toEqual([
      unhealthy,
      { label: 'risky', cannotBeGood: true },
    ]);
  }
  for (const language of ['de', 'en'] as const) {
    for (const named of [foods.map(({ name }) => name), groups, Object.values(tags)]) {
      const names = named.map((texts) => texts[language]);
      expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
    }
  }
  for (const list of [groups, Object.values(tags)]) {
    expect(new Set(list.map(({ id }) => id)).size).toBe(list.length);
  }
});

/** For each tag, the ingredients that require it when a dish or sauce names them in German. Users with allergies rely on these tags. */
test.each([
  ['histamine', /tomate|avocado|spinat|speck\b|salami|\bkäse|parmesan|sojabohnen|kapern|sardelle/i],
  ['lactose', /sahne|joghurt|quark|mascarpone/i],
  ['gluten', /mehl\b|brot|brötchen|nudel(?!sauce)|teig|weizen/i],
])('dishes and sauces have the tag "%s" when they name an ingredient that requires it', (word, ingredients) => {
  const made = foods.filter(({ group }) => group.de === 'Gerichte' || group.de === 'Saucen & Aufstriche');
  const naming = made.filter(({ name, synonyms, description }) => ingredients.test([name.de, synonyms.de, description.de].join(', ')));
  expect(naming.length).toBeGreaterThan(2);
  expect(naming.filter(({ tags: own }) => !own.some((tag) => tag === tags[word])).map(({ name }) => name.de)).toEqual([]);
});

test('returns every food exactly once across all pages, in the requested language', async () => {
  const { all } = server();
  const german = await all<Item>(itemsAddress);
  expect(german.map(({ id }) => id)).toEqual(foods.map(({ id }) => id));
  expect(german.find(({ id }) => id === 3005)).toMatchObject({ name: 'Apfel', group: { name: 'Obst' }, crossReactions: ['birch'] });
  const butter = (await all<Item>(itemsAddress, 'en-GB')).find(({ id }) => id === 3039);
  expect(butter).toMatchObject({ name: 'Butter', group: { name: 'Oils & fats' }, allergens: ['milk'] });
  expect(butter?.tags.map(({ name }) => name)).toEqual(['Milk protein', 'Animal ingredients', 'High in fat']);
});

test('the filters offer every tag once, and every picture is there', async () => {
  const { app, all } = server();
  const filters = await all<{ tags: { id: number }[]; image: string }>(filtersAddress);
  expect(filters.flatMap((filter) => filter.tags.map(({ id }) => id)).sort((a, b) => a - b)).toEqual(
    Object.values(tags).map(({ id }) => id),
  );
  const pictures = new Set([...filters, ...(await all<Item>(itemsAddress))].map(({ image }) => image));
  expect(pictures.size).toBe(foods.length + filters.length);
  for (const picture of pictures) {
    const response = await app.request(picture);
    expect([picture, response.status, response.headers.get('Content-Type')]).toEqual([picture, 200, 'image/svg+xml']);
  }
  expect((await app.request('/api/v3/food-items/pictures/constructor.svg')).status).toBe(404);
});

test('returns only the food groups that were edited after the given timestamp', async () => {
  const { all, state, clock } = server();
  expect(await all(`${itemsAddress}&timestamp=1600000000`)).toHaveLength(foods.length);
  const here = `&timestamp=${clock.seconds + 60}`;
  expect(await all(itemsAddress + here)).toEqual([]);

  // Simulates that the fruit was edited and the server restarted.
  clock.seconds += 3600;
  Object.assign(state.contentChanges?.['foods 2'] ?? {}, { fingerprint: 'as it was' });
  for (const device of ['first', 'second']) {
    const changed = await all<Item>(itemsAddress + here);
    expect([device, new Set(changed.map(({ group }) => group.name))]).toEqual([device, new Set(['Obst'])]);
  }
  expect(await all(`${itemsAddress}&timestamp=${clock.seconds + 60}`)).toEqual([]);
});
