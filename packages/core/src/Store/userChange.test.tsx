import { PREV_NICKNAME } from '@kelvo/app-config/constants';
import {
  createFoodItems,
  deleteJournal,
  localDatabase,
  MealItem,
  openLocalDatabase,
  saveMealItem,
  saveTrackingDataArrayToRealm,
  TrackingData,
} from '@kelvo/database';
import { getMealItemImageFullPath } from '@kelvo/database/photos';
import { documents, files } from '@kelvo/platform/files';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { PersistedStoreUtil } from '@kelvo/storage';
import { type InternalAxiosRequestConfig } from 'axios';

import { databaseSchema } from '../../../database/src/databaseSchema';
import { authenticateSuccess, type Belongings } from '../Effects';
import { type WithOverviews } from '../Overviews';
import { getAndClearPendingDeepLink, storePendingDeepLink } from '../Routes/pendingDeepLink';

/** These say the same to everybody. A new type stands here, or among what a feature says to be its user's. */
const sharedTypes = `
  FoodItemSchema FoodGroupSchema FoodTagSchema FilterGroup FoodItem Medication MedicationUnit
  Recipe RecipeCategory RecipeSubcategory ArticleRecipeList Chapter TakeAway
  QuizQuestion QuizChoice Program Module Phase Tool Symptom Goal UserSetting`;

/** Of a feature that keeps something in each place. */
const ofFeature: Belongings<WithOverviews> = {
  slices: { overviews: { selectedDay: true } },
  keys: ['portrait', /^seen-/],
  files: [{ folder: documents, name: /^portrait/ }],
};
/** One device, with the app's state and database as they are. The server notes what arrives in whose account. */
async function prepareDevice() {
  await openLocalDatabase();
  const { belongings } = await import('./belongings');
  if (!belongings.includes(ofFeature)) {
    (belongings as Belongings<WithOverviews>[]).push(ofFeature);
  }
  const [{ store }, Account, { api }, Overviews] = await Promise.all([
    import('.'),
    import('../Account'),
    import('../Api'),
    import('../Overviews/overviewsSlice'),
  ]);
  const arrived: string[] = [];
  let user: string | undefined;
  let isOnline = true;
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    if (!isOnline) {
      throw new Error('Network Error');
    }
    if (config.method === 'get') {
      return { status: 200, data: { results: [] }, statusText: '', headers: {}, config };
    }
    const data = JSON.parse(String(config.data)) as { text?: string; name?: string; allergies?: string[] };
    const news = data.text ?? data.name ?? data.allergies?.join();
    arrived.push(...(news ? [`${user}: ${news}`] : []));
    return { status: 200, data, statusText: '', headers: {}, config };
  };
  return {
    arrived,
    goOnline: (online: boolean) => {
      isOnline = online;
    },
    /** As behind each sign-in, and at a start with a session. */
    signIn: async (username?: string) => {
      user = username;
      await Account.openJournalOf({ username });
      store.dispatch(Account.fetchAccessTokenSuccess({ token: 'token' }));
      store.dispatch(authenticateSuccess());
      store.dispatch(Account.getUserMetadataSuccess({ username, diseases: ['IBS'], allergies: [] }));
    },
    openJournalOf: Account.openJournalOf,
    changeAllergies: (...allergies: string[]) => store.dispatch(Account.accountInfoUpdate({ allergies })),
    allergies: () => store.getState().accountInfo.allergies,
    selectDay: (day: Date) => store.dispatch(Overviews.updateSelectedDayActionCreator(day)),
    selectedDay: () => Overviews.getSelectedDayFromStateSelector(store.getState()),
  };
}

let device: Awaited<ReturnType<typeof prepareDevice>>;
beforeEach(async () => {
  device = await prepareDevice();
  localDatabase.write(() => localDatabase.deleteAll());
  await device.signIn('ada');
});
afterEach(() => jest.restoreAllMocks());

async function until(condition: () => boolean) {
  while (!condition()) {
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
}
const write = (text: string) => saveTrackingDataArrayToRealm([Object.assign(new TrackingData('notes'), { text })]);
const notes = () => localDatabase.objects('TrackingData').map(({ text }) => text);
const foodsOfMeals = () => localDatabase.objects('MealItem').map(({ foodItemSchemas }) => foodItemSchemas.map(({ name }) => name));
const usersWithUnsentWork = () => localDatabase.objects('UnsentWork').map(({ username }) => username);

async function keepPhoto(imagePath: string, needsImageSync: boolean) {
  await files.write(getMealItemImageFullPath(imagePath), 'a photo');
  saveMealItem(Object.assign(new MealItem(), { imagePath, needsImageSync }));
}
const arePhotosThere = () => Promise.all(['sent', 'waiting'].map((name) => files.exists(getMealItemImageFullPath(name))));

test('who signs in next sees, sends and loses nothing of the user before him; that one’s unsent work arrives when he is back', async () => {
  device.goOnline(false);
  createFoodItems([{ id: 7, name: 'Reis' }]);
  await write('Bauchweh');
  saveMealItem(Object.assign(new MealItem(), { name: 'Suppe', isFavourite: true, needsSync: true, foodItemSchemas: [{ id: 7 }] }));
  await Promise.all([keepPhoto('sent', false), keepPhoto('waiting', true)]);
  device.changeAllergies('Nüsse');

  await device.signIn('ben');
  device.goOnline(true);
  expect([notes(), foodsOfMeals(), device.allergies()]).toEqual([[], [], []]);
  expect(localDatabase.objects('FoodItemSchema')).toHaveLength(1);
  expect(await arePhotosThere()).toEqual([false, true]);
  await write('alles gut');
  await device.signIn('ben');
  await until(() => device.arrived.length > 0);
  expect(device.arrived).toEqual(['ben: alles gut']);

  await until(() => localDatabase.objects('TrackingData').filtered('needsSync == true').isEmpty());
  await device.signIn('ada');
  expect([notes(), foodsOfMeals(), device.allergies()]).toEqual([['Bauchweh'], [['Reis'], []], ['Nüsse']]);
  expect(await arePhotosThere()).toEqual([false, true]);
  await until(() => device.arrived.length === 4);
  expect(device.arrived.toSorted()).toEqual(['ada: Bauchweh', 'ada: Nüsse', 'ada: Suppe', 'ben: alles gut']);
  expect(usersWithUnsentWork()).toEqual([]);
});

test.each([
  ['the records have gone', 'ben', () => jest.spyOn(localDatabase, 'flush')],
  ['the records have gone', 'ada', () => jest.spyOn(localDatabase, 'flush')],
  ['the state was put away', 'ben', () => jest.spyOn(files, 'unlink')],
  ['the state was put away', 'carl', () => jest.spyOn(files, 'unlink')],
] as const)('a change of users that ends when %s is finished by the next sign-in, here of %s', async (_, next, spyOnStep) => {
  device.goOnline(false);
  await write('Bauchweh');
  await keepPhoto('sent', false);
  device.changeAllergies('Nüsse');
  spyOnStep().mockRejectedValueOnce(new Error('The app was closed'));
  await expect(device.signIn('ben')).rejects.toThrow('closed');
  expect([notes(), usersWithUnsentWork()]).toEqual([[], ['ada', 'ben']]);

  await device.signIn(next);
  expect(await arePhotosThere()).toEqual([false, false]);
  expect([notes(), device.allergies()]).toEqual(next === 'ada' ? [['Bauchweh'], ['Nüsse']] : [[], []]);
  expect(usersWithUnsentWork()).toEqual(next === 'ada' ? [] : ['ada']);
  device.goOnline(true);
  await device.signIn('ada');
  await until(() => device.arrived.length === 2);
  expect(device.arrived.toSorted()).toEqual(['ada: Bauchweh', 'ada: Nüsse']);
});

test('a health warning is not the next user’s, and waits for its owner although the server has all his entries', async () => {
  const warnings = () => localDatabase.objects('TrackingWarning').map(({ type }) => type);
  localDatabase.write(() => localDatabase.create('TrackingWarning', { id: 'of a sent entry', type: 'BLOOD_IN_STOOL' }));
  await device.signIn('ben');
  expect(warnings()).toEqual([]);
  await device.signIn('ada');
  expect(warnings()).toEqual(['BLOOD_IN_STOOL']);
});

test('a notification that was tapped before the sign-in opens for the one it was meant for', async () => {
  await storePendingDeepLink('kelvo://check');
  await device.signIn('ben');
  expect(await getAndClearPendingDeepLink()).toBeNull();
  await device.signIn('ada');
  await device.signIn('ada');
  expect(await getAndClearPendingDeepLink()).toBe('kelvo://check');
});

test('a journal without a name belongs to whoever signs in, and a nameless answer changes nothing', async () => {
  device.goOnline(false);
  await write('Bauchweh');
  localDatabase.write(() => localDatabase.objects('AccountInfo').forEach((account) => (account.username = null)));
  await device.signIn('ben');
  await device.signIn(undefined);
  expect(notes()).toEqual(['Bauchweh']);
  await device.signIn('ada');
  expect(notes()).toEqual([]);
});

async function valuesOf(keys: string[]) {
  const values = await Promise.all(keys.map(async (key) => [key, await plainStore.get(key)] as const));
  return Object.fromEntries(values.filter(([, value]) => value !== null));
}

test('the next user does not read who was here before him', async () => {
  await device.signIn('ada');
  await PersistedStoreUtil.setSecureItem(PREV_NICKNAME, 'Ada');
  await device.signIn('ben');
  expect(await PersistedStoreUtil.getSecureItem(PREV_NICKNAME)).toBeNull();
});

test('nobody forgot to say whose the records of a type are', async () => {
  const { belongings } = await import('./belongings');
  const personalTypes = belongings.flatMap(({ records }) => Object.keys(records ?? {}));
  const known = [...sharedTypes.trim().split(/\s+/), ...personalTypes, 'AccountInfo', 'UnsentWork'];
  expect(known.toSorted()).toEqual(databaseSchema.map(({ name }) => name).toSorted());
});

test('what a feature names is its user’s alone: fields of its slice, keys and files', async () => {
  const [day, today] = [new Date(2026, 2, 3, 4), device.selectedDay()];
  const portrait = (id: string) => `${documents}/portrait-${id}.jpg.encrypted`;
  const found = async () => ({
    day: device.selectedDay(),
    keys: await valuesOf(['language', 'portrait', 'seen-5']),
    files: (await files.list(documents)).map(({ path }) => path).filter((path) => path.includes('portrait')),
  });
  const own = { day, keys: { portrait: portrait('ada'), 'seen-5': '"open"' } };
  await plainStore.set('language', 'de');
  device.selectDay(day);
  await Promise.all([
    ...Object.entries(own.keys).map(([key, value]) => plainStore.set(key, value)),
    files.write(portrait('ada'), 'a face'),
  ]);

  await device.signIn('ben');
  expect(await found()).toEqual({ day: today, keys: { language: 'de' }, files: [portrait('ada')] });
  await Promise.all([plainStore.set('portrait', portrait('ben')), files.write(portrait('ben'), 'another face')]);
  await device.signIn('carl');
  expect((await found()).keys).toEqual({ language: 'de' });
  await device.signIn('ada');
  expect(await found()).toEqual({ day, keys: { language: 'de', ...own.keys }, files: [portrait('ada'), portrait('ben')] });
});

test('of users who follow each other quickly the last one has the device, and each finds what is his', async () => {
  device.goOnline(false);
  await write('Bauchweh');
  await Promise.all(['ben', 'carl', 'ada', 'ben'].map((username) => device.openJournalOf({ username })));
  expect([notes(), usersWithUnsentWork()]).toEqual([[], ['ada']]);
  await device.signIn('ada');
  expect([notes(), usersWithUnsentWork()]).toEqual([['Bauchweh'], []]);
});

test('a user who deletes his account takes nothing along that another one has not sent', async () => {
  device.goOnline(false);
  createFoodItems([{ id: 7, name: 'Reis' }]);
  await write('Bauchweh');
  saveMealItem(Object.assign(new MealItem(), { isFavourite: true, foodItemSchemas: [{ id: 7 }] }));
  await device.signIn('ben');
  await write('geht niemanden etwas an');
  await deleteJournal();
  expect(localDatabase.objects('FoodItemSchema')).toHaveLength(0);
  await device.signIn('ada');
  expect([notes(), foodsOfMeals()]).toEqual([['Bauchweh'], [['Reis']]]);
});

test('what an older version put away comes back', async () => {
  const meal = { realmIdString: 'm', name: 'Suppe', isFavourite: true, deleted: false, needsSync: true, needsImageSync: false };
  const work = {
    entries: [
      {
        realmIdString: 'e',
        trackingType: 'food',
        timestamptracking: '2026-03-10T09:00:00.000Z',
        needsSync: true,
        deleted: false,
        tagsArray: [],
        mealItems: [
          { ...meal, foodItems: [], foodItemSchemas: [{ id: 7 }, { id: 8 }], customFoodItems: [{ realmIdString: 'k', name: 'Brühe' }] },
        ],
      },
      {
        realmIdString: 'd',
        trackingType: 'medications2',
        mealItems: [],
        value: 1000,
        deleted: false,
        medication: { id: 5, name: 'Tropfen', deleted: false },
      },
    ],
    meals: [],
    own: { CustomTag: [{ realmId: 't', name: 'Sauna', trackingType: 'workout', orderingNumber: 0, deleted: false }] },
    feedback: [{ id: 'f', rating: 5, message: 'Danke', isSent: false }],
    account: { allergies: ['Nüsse'] },
  };
  createFoodItems([{ id: 7, name: 'Reis' }]);
  localDatabase.write(() => localDatabase.create('UnsentWork', { username: 'ben', records: JSON.stringify(work), photos: [] }));
  device.goOnline(false);
  await device.signIn('ben');
  const [food, drops] = localDatabase.objects('TrackingData');
  expect(food?.timestamptracking).toEqual(new Date('2026-03-10T09:00:00Z'));
  expect(food?.mealItems[0]).toMatchObject({ name: 'Suppe', customFoodItems: [{ name: 'Brühe' }], foodItemSchemas: [{ name: 'Reis' }] });
  expect(drops?.medication?.name).toBe('Tropfen');
  expect(localDatabase.objects('CustomTag')[0]?.name).toBe('Sauna');
  expect(localDatabase.objects('Feedback')[0]?.message).toBe('Danke');
  expect(device.allergies()).toEqual(['Nüsse']);
});
