import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

import Database from 'libsql';

import { accountByEmail, DAY_MS } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { signIn } from '../accounts/sessions';
import { openStore } from '../state/store';
import { createDevice, openTestApp, type TestApp } from '../testing/testApp';
import { journalOf } from './journal';

let server: TestApp;
let session: Record<string, string>;
beforeEach(async () => {
  server = await openTestApp();
  ({ session } = await server.signUp('ada@example.org', createDevice()));
});
afterEach(() => server.close());

const ask = (method: string, address: string, body?: unknown) => server.send(method, `/api/v4/tracking/${address}`, body, session);
const history = async (query = '') => (await ask('GET', `getTrackingDataPoints/${query}`)).data;

const meal = {
  realmIdString: 'meal-1',
  isFavourite: false,
  timestampLastModified: '2026-03-09T08:00:00.000Z',
  customFoodItems: [],
  needsSync: true,
};
const entry = (realmIdString: string, changes: object = {}) => ({
  realmIdString,
  trackingType: 'stool',
  value: 57,
  tags: 'blood|urgent',
  tagsArray: ['blood', 'urgent'],
  timestamptracking: '2026-03-09T08:15:00.000Z',
  timestampLastModified: '2026-03-09T08:16:02.121Z',
  mealItems: [],
  needsSync: true,
  deleted: false,
  ...changes,
});

test('returns an entry as it was sent, and only to its owner, until it is deleted', async () => {
  const sent = entry('e-1');
  const { tagsArray: _, ...stored } = { ...sent, needsSync: false };
  expect(await ask('POST', 'postTrackingDataPoint/', sent)).toEqual({ status: 200, data: stored });
  expect(await history()).toEqual({ results: [stored], next: null });

  const other = await server.signUp('bo@example.org', createDevice());
  expect((await server.send('GET', '/api/v4/tracking/getTrackingDataPoints/', undefined, other.session)).data).toEqual({
    results: [],
    next: null,
  });

  await ask('POST', 'postTrackingDataPoint/', entry('e-1', { deleted: true }));
  expect(await history()).toEqual({ results: [], next: null });
});

test('returns a long history in pages, newest first', async () => {
  for (const hour of ['07', '09', '08']) {
    await ask('POST', 'postTrackingDataPoint/', entry(`e-${hour}`, { timestamptracking: `2026-03-09T${hour}:00:00.000Z` }));
  }
  const first = await history('?limit=2&offset=0');
  expect(first).toMatchObject({
    results: [{ realmIdString: 'e-09' }, { realmIdString: 'e-08' }],
    next: expect.stringContaining('offset=2'),
  });
  expect((await server.send('GET', first.next ?? '', undefined, session)).data).toMatchObject({
    results: [{ realmIdString: 'e-07' }],
    next: null,
  });
  const behindProxy = { ...session, 'X-Forwarded-Proto': 'https' };
  const { data } = await server.send('GET', '/api/v4/tracking/getTrackingDataPoints/?limit=1', undefined, behindProxy);
  expect(data.next).toMatch(/^https:/);
});

test('a meal that became a favourite stays one when the journal is downloaded again', async () => {
  await ask('POST', 'postTrackingDataPoint/', entry('e-1', { trackingType: 'food', mealItems: [meal] }));
  await ask('POST', 'postMealItem/', { ...meal, isFavourite: true, timestampLastModified: '2026-03-09T09:00:00.000Z' });
  expect(await history()).toMatchObject({ results: [{ mealItems: [{ realmIdString: 'meal-1', isFavourite: true, needsSync: false }] }] });
});

test('keeps the latest version when an older one arrives after it, and returns the kept one to the device', async () => {
  const at = (minute: number) => `2026-03-09T08:${minute}:00.000Z`;
  const post = async (address: string, record: object) => (await ask('POST', address, record)).data.timestampLastModified;
  const versions = (id: string) => async (changes: object) => post('postTrackingDataPoint/', entry(id, changes));

  const pain = versions('pain');
  await pain({ value: 90, timestampLastModified: at(20) });
  expect(await pain({ value: 0, timestampLastModified: '2026-03-09T09:10:00.000+01:00' })).toBe(at(20)); // an older version, sent late
  const stool = versions('stool');
  await stool({ deleted: true, timestampLastModified: at(20) });
  await stool({ timestampLastModified: at(10) });
  const weight = versions('weight');
  await weight({ value: 70, timestampLastModified: at(20) });
  await weight({ value: 71, timestampLastModified: at(20), timestamptracking: at(30) });
  expect((await history()).results).toMatchObject([
    { realmIdString: 'weight', value: 71 },
    { realmIdString: 'pain', value: 90 },
  ]);

  await post('postMealItem/', { ...meal, isFavourite: false, timestampLastModified: at(20) });
  await post('postMealItem/', { ...meal, isFavourite: true, timestampLastModified: at(10) });
  await versions('food')({ trackingType: 'food', mealItems: [meal], timestamptracking: at(59) });
  expect((await history('?limit=1')).results).toMatchObject([{ mealItems: [{ isFavourite: false }] }]);
});

test('stores a photo under the key of its meal, and refuses a key that would lead to another folder', async () => {
  expect(await ask('PUT', 'uploadMealItemImage/meal-1/', 'photo')).toEqual({ status: 200, data: { realmIdString: 'meal-1' } });
  const [account = ''] = readdirSync(path.join(server.folder, 'accounts'));
  const photos = path.join(server.folder, 'accounts', account, 'photos');
  expect(readFileSync(path.join(photos, 'meal-1.jpg'), 'utf8')).toBe('"photo"');

  expect(await ask('PUT', 'uploadMealItemImage/..%2F..%2Fserver/', 'photo')).toMatchObject({ status: 400 });
  expect(readdirSync(photos)).toEqual(['meal-1.jpg']);
});

test('leaves nothing on the disk of a photo that cannot be stored', async () => {
  await ask('PUT', 'uploadMealItemImage/meal-1/', 'photo');
  const [account = ''] = readdirSync(path.join(server.folder, 'accounts'));
  const photos = path.join(server.folder, 'accounts', account, 'photos');
  mkdirSync(path.join(photos, 'meal-2.jpg')); // a folder of this name prevents the server from storing the photo
  const told = jest.spyOn(console, 'error').mockImplementation();
  const { status } = await ask('PUT', 'uploadMealItemImage/meal-2/', 'photo');
  expect([status >= 500, told.mock.calls.length]).toEqual([true, 1]);
  expect(readdirSync(photos)).toEqual(['meal-1.jpg', 'meal-2.jpg']);
  expect(readdirSync(path.join(server.folder, 'accounts', 'unfinished'))).toEqual([]);
  told.mockRestore();
});

test('drops an impossible number and keeps the rest of the entry', async () => {
  const valueOf = async (changes: object) => (await ask('POST', 'postTrackingDataPoint/', entry('e-1', changes))).data.value;
  expect(await valueOf({ trackingType: 'pain', value: 1e21 })).toBeNull();
  expect(await valueOf({ trackingType: 'pain', value: 101 })).toBeNull();
  expect(await valueOf({ trackingType: 'medications2', value: 1.2e9 })).toBe(1.2e9); // 1.2 million units of penicillin, in thousandths
  expect(await valueOf({ trackingType: 'medications2', value: -1e21 })).toBeNull();
  expect(await history()).toMatchObject({ results: [{ realmIdString: 'e-1', tags: 'blood|urgent' }] });
});

test('refuses entries that the app could not read again, and names the invalid field', async () => {
  const withMeal = (changes: object) => ({ mealItems: [{ ...meal, ...changes }] });
  const cases: [field: string, changes: object][] = [
    ['realmIdString', { realmIdString: '__proto__' }],
    ['realmIdString', { realmIdString: '../e' }],
    ['trackingType', { trackingType: 7 }],
    ['timestamptracking', { timestamptracking: 'yesterday' }],
    ['timestamptracking', { timestamptracking: '9999-12-31T23:59:59-14:00' }],
    ['value', { value: '57' }],
    ['medication', { medication: { id: 'x' } }],
    ['mealItems', { mealItems: 'meal' }],
    ['mealItems', { mealItems: [null] }],
    ['mealItems', withMeal({ customFoodItems: [null] })],
    ['mealItems', withMeal({ customFoodItems: [{ name: 'Oma' }] })],
    ['mealItems', withMeal({ foodItemSchemas: [3206] })],
  ];
  for (const [field, changes] of cases) {
    expect([changes, await ask('POST', 'postTrackingDataPoint/', entry('e-1', changes))]).toEqual([
      changes,
      { status: 400, data: { [field]: [expect.any(String)] } },
    ]);
  }
  expect(await ask('POST', 'postMealItem/', { ...meal, customFoodItems: 7 })).toMatchObject({ status: 400 });
  expect(await history()).toEqual({ results: [], next: null });
});

describe('what was deleted', () => {
  const accountOf = (app: TestApp, email = 'ada@example.org') => accountByEmail(app.context, email) as Account;
  const journal = () => journalOf(server.context, accountOf(server));
  const photosOf = (app: TestApp, email?: string) => readdirSync(path.join(app.context.personalFolder(accountOf(app, email)), 'photos'));
  const clearAfter = async (ms: number) => {
    server.clock.now += ms;
    await server.clearDeletions();
    session = { 'Access-Token': signIn(server.context, accountOf(server)).accessToken }; // the former one may have expired
  };

  const post = async (record: object) => (await ask('POST', 'postTrackingDataPoint/', record)).data;
  const upload = (key: string) => ask('PUT', `uploadMealItemImage/${key}/`, 'photo');
  const soup = (realmIdString: string, changes: object = {}) => ({ ...meal, realmIdString, name: 'Hühnersuppe', ...changes });
  const food = (id: string, meals: object[], changes: object = {}) => entry(id, { trackingType: 'food', mealItems: meals, ...changes });
  const deletion = { deleted: true, timestampLastModified: '2026-03-10T09:00:00.000Z' };

  test('loses its content and photos after 30 days, but not what other entries and favourites use', async () => {
    const own = { realmIdString: 'broth', name: 'Omas Brühe' };
    const meals = [soup('gone', { customFoodItems: [{ ...own, needsSync: true }] }), soup('shared'), soup('favourite')];
    await post(food('e-1', meals));
    await post(food('e-2', [{ ...meal, realmIdString: 'shared' }]));
    await ask('POST', 'postMealItem/', { ...meal, realmIdString: 'favourite', isFavourite: true });
    await Promise.all(['gone', 'shared', 'favourite', 'before-its-entry'].map(upload));
    expect(await post(food('e-1', meals, deletion))).toMatchObject({ value: 57, ...deletion });

    await clearAfter(30 * DAY_MS - 1);
    expect(journal().entries.get('e-1')).toMatchObject({ value: 57, mealItems: [{ name: 'Hühnersuppe' }, {}, {}] });
    expect(photosOf(server)).toHaveLength(4);

    await clearAfter(1);
    expect(photosOf(server)).toEqual(['before-its-entry.jpg', 'favourite.jpg', 'shared.jpg']);
    const cleared = {
      realmIdString: 'e-1',
      trackingType: 'food',
      timestamptracking: '2026-03-09T08:15:00.000Z',
      mealItems: [
        { realmIdString: 'gone', customFoodItems: [own] },
        { realmIdString: 'shared', customFoodItems: [] },
        { realmIdString: 'favourite', customFoodItems: [] },
      ],
      ...deletion,
    };
    expect(journal().entries.get('e-1')).toEqual(cleared);
    for (const file of readdirSync(server.folder).filter((name) => name.startsWith('kelvo.db'))) {
      expect([file, readFileSync(path.join(server.folder, file)).includes('Hühnersuppe')]).toEqual([file, false]);
    }
    expect((await server.send('GET', '/api/v3/food-items/getCustomItems/', undefined, session)).data).toEqual([own]);

    // Another device still has the entry. It stores the response, so this must contain everything that the device has sent.
    expect(await post(food('e-1', meals, { value: 14 }))).toMatchObject({
      value: 14,
      mealItems: [{ name: 'Hühnersuppe' }, {}, {}],
      ...deletion,
    });
    expect(journal().entries.get('e-1')).toEqual(cleared);
  });

  test('is whole again when another device, offline until then, has changed it later', async () => {
    await post(food('e-1', [soup('m')]));
    await upload('m');
    await post(food('e-1', [soup('m')], deletion));
    await clearAfter(29 * DAY_MS);
    await post(food('e-1', [soup('m')], { timestampLastModified: '2026-03-11T09:00:00.000Z' }));
    await clearAfter(60 * DAY_MS);
    expect(await history()).toMatchObject({ results: [{ value: 57, mealItems: [{ name: 'Hühnersuppe', hasImage: true }] }] });
    expect(photosOf(server)).toEqual(['m.jpg']);
  });

  test('loses a photo that arrives after the entry was cleared, but only after another 30 days', async () => {
    await post(food('e-1', [soup('m')], deletion));
    await clearAfter(30 * DAY_MS);
    await upload('m');
    await clearAfter(30 * DAY_MS - 1);
    expect(photosOf(server)).toEqual(['m.jpg']);
    await clearAfter(1);
    expect([photosOf(server), journal().photos.keys()]).toEqual([[], []]);
  });

  test('includes former favourites', async () => {
    const favourite = soup('m', { isFavourite: true });
    await ask('POST', 'postMealItem/', favourite);
    await upload('m');
    await clearAfter(60 * DAY_MS);
    expect(photosOf(server)).toEqual(['m.jpg']);
    await ask('POST', 'postMealItem/', { ...favourite, isFavourite: false, ...deletion, deleted: false });
    await clearAfter(30 * DAY_MS - 1);
    expect(journal().meals.get('m')).toMatchObject({ name: 'Hühnersuppe' });
    await clearAfter(1);
    expect(photosOf(server)).toEqual([]);
    await ask('POST', 'postMealItem/', favourite); // an older version from another device
    const { timestampLastModified } = deletion;
    expect(journal().meals.get('m')).toEqual({ realmIdString: 'm', customFoodItems: [], isFavourite: false, timestampLastModified });
  });

  test.each([
    ['long ago', '2024-03-09T08:00:00.000Z', 0],
    ['a week before the update', '2026-03-03T09:00:00.000Z', 23],
    ['with a clock that was ahead', '2099-01-01T00:00:00.000Z', 30],
    ['at an unknown time', 'yesterday', 30],
  ])('is cleared, too, when an older server stored the deletion: %s', async (_, timestampLastModified, days) => {
    journal().entries.put('e-1', food('e-1', [soup('m')], { deleted: true, timestampLastModified }));
    journal().photos.put('m', {});
    const content = () => [journal().entries.get('e-1')?.value, ...journal().photos.keys()];
    let passed = 0;
    for (await clearAfter(0); content().length > 1 && passed < 99; passed += 1) {
      expect(content()).toEqual([57, 'm']);
      await clearAfter(DAY_MS);
    }
    expect([passed, content()]).toEqual([days, [undefined]]);
  });

  test('keeps its photos while the disk refuses the change, which does not affect other accounts', async () => {
    const dataFolder = mkdtempSync(path.join(tmpdir(), 'kelvo-journal-'));
    openStore(dataFolder).close();
    const database = new Database(path.join(dataFolder, 'kelvo.db'));
    database.exec(`CREATE TRIGGER full BEFORE INSERT ON records WHEN NEW.key = 'refused' AND instr(NEW.text, 'value') = 0
      BEGIN SELECT RAISE(FAIL, 'full'); END`);
    database.close();
    const other = await openTestApp({ dataFolder });
    for (const [email, id] of [
      ['ada@example.org', 'refused'],
      ['bo@example.org', 'e-1'],
    ] as const) {
      const { session: headers } = await other.signUp(email, createDevice());
      await other.send('POST', '/api/v4/tracking/postTrackingDataPoint/', food(id, [soup('m')], deletion), headers);
      await other.send('PUT', '/api/v4/tracking/uploadMealItemImage/m/', 'photo', headers);
    }
    other.clock.now += 30 * DAY_MS;
    const told = jest.spyOn(console, 'error').mockImplementation();
    await other.clearDeletions();
    expect(told.mock.calls).toEqual([[expect.stringContaining('SqliteError')]]);
    told.mockRestore();
    expect([photosOf(other, 'ada@example.org'), photosOf(other, 'bo@example.org')]).toEqual([['m.jpg'], []]);
    other.close();
    rmSync(dataFolder, { recursive: true });
  });

  test('is looked for in a journal that is bigger than the memory of the server', async () => {
    const dataFolder = mkdtempSync(path.join(tmpdir(), 'kelvo-journal-'));
    const store = openStore(dataFolder);
    const long = { text: 'x'.repeat(100_000), deleted: true, received: new Date().toISOString() };
    for (let count = 0; count < 1500; count += 100) {
      await store.unit(() => {
        for (let key = count; key < count + 100; key += 1) {
          store.records('ada', key % 2 ? 'meals' : 'entries').put(`${key}`, { ...long, realmIdString: `${key}` });
        }
      });
    }
    store.close();
    const address = (file: string) => JSON.stringify(pathToFileURL(path.join(__dirname, file)).href);
    const round = `
      import { openStore } from ${address('../state/store.ts')};
      import { clearDeleted } from ${address('deletion.ts')};
      const store = openStore(process.argv[1]);
      const context = { now: () => new Date(), records: (account, name) => store.records(account.id, name) };
      console.log(clearDeleted(context, { id: 'ada' }));`;
    const options = ['--max-old-space-size=100', '--import', 'tsx', '--input-type=module', '-e', round, dataFolder];
    expect(spawnSync(process.execPath, options).stdout.toString()).toBe('[]\n');
    rmSync(dataFolder, { recursive: true });
  });
});
