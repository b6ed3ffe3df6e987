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

/** The types of records that are the same for all users. A new type must be listed here or in the belongings of a feature. */
const sharedTypes = `
  FoodItemSchema FoodGroupSchema FoodTagSchema FilterGroup FoodItem MedicationUnit
  Recipe RecipeCategory RecipeSubcategory ArticleRecipeList Chapter TakeAway
  QuizQuestion QuizChoice Program Module Phase Tool Symptom Goal UserSetting`;

/** The belongings of a feature that exists only in this test. It has personal data in a slice, in keys and in files. */
const ofFeature: Belongings<WithOverviews> = {
  slices: { overviews: { selectedDay: true } },
  keys: ['portrait', /^seen-/],
  files: [{ folder: documents, name: /^portrait/ }],
};
/** A device with the app's real store and database. `arrived` lists what the fake server has received, and from which user. */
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
    /** Does the same as the app after each sign-in, and at a start with a valid session. */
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

test('the next user neither sees nor sends data of the previous user, whose unsent data is sent when they are back', async () => {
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
  ['after the exchange of the records', 'ben', () => jest.spyOn(localDatabase, 'flush')],
  ['after the exchange of the records', 'ada', () => jest.spyOn(localDatabase, 'flush')],
  ['while files are deleted', 'ben', () => jest.spyOn(files, 'unlink')],
  ['while files are deleted', 'carl', () => jest.spyOn(files, 'unlink')],
] as const)('when a change of users is interrupted %s, the next sign-in completes it, here by %s', async (_, next, spyOnStep) => {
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

test('the next user does not see a health warning; it is kept for its owner, even if the server has all their entries', async () => {
  const warnings = () => localDatabase.objects('TrackingWarning').map(({ type }) => type);
  localDatabase.write(() => localDatabase.create('TrackingWarning', { id: 'of a sent entry', type: 'BLOOD_IN_STOOL' }));
  await device.signIn('ben');
  expect(warnings()).toEqual([]);
  await device.signIn('ada');
  expect(warnings()).toEqual(['BLOOD_IN_STOOL']);
});

test('a notification that was tapped before the sign-in opens only for the user who received it', async () => {
  await storePendingDeepLink('kelvo://check');
  await device.signIn('ben');
  expect(await getAndClearPendingDeepLink()).toBeNull();
  await device.signIn('ada');
  await device.signIn('ada');
  expect(await getAndClearPendingDeepLink()).toBe('kelvo://check');
});

test('a journal without a username goes to the next user who signs in; an account without a username changes nothing', async () => {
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

test('the next user does not see the nickname of the previous one', async () => {
  await device.signIn('ada');
  await PersistedStoreUtil.setSecureItem(PREV_NICKNAME, 'Ada');
  await device.signIn('ben');
  expect(await PersistedStoreUtil.getSecureItem(PREV_NICKNAME)).toBeNull();
});

test('every type of record is declared as shared or as personal', async () => {
  const { belongings } = await import('./belongings');
  const personalTypes = belongings.flatMap(({ records }) => Object.keys(records ?? {}));
  const known = [...sharedTypes.trim().split(/\s+/), ...personalTypes, 'AccountInfo', 'UnsentWork'];
  expect(known.toSorted()).toEqual(databaseSchema.map(({ name }) => name).toSorted());
});

test('slice fields, keys and files that a feature declares as personal are separate for each user', async () => {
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

test('after quick changes of users, the device belongs to the last one, and nobody has lost data', async () => {
  device.goOnline(false);
  await write('Bauchweh');
  await Promise.all(['ben', 'carl', 'ada', 'ben'].map((username) => device.openJournalOf({ username })));
  expect([notes(), usersWithUnsentWork()]).toEqual([[], ['ada']]);
  await device.signIn('ada');
  expect([notes(), usersWithUnsentWork()]).toEqual([['Bauchweh'], []]);
});

test('deleting an account keeps the unsent data of other users', async () => {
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

test('restores the unsent data that an older version of the app has stored', async () => {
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
