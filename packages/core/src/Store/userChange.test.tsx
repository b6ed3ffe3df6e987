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
import { files } from '@kelvo/platform/files';
import { type InternalAxiosRequestConfig } from 'axios';

import { authenticateSuccess } from '../Effects';

/** One device, with the app's state and database as they are. The server notes what arrives in whose account. */
async function prepareDevice() {
  await openLocalDatabase();
  const [{ store }, Account, { api }] = await Promise.all([import('.'), import('../Account'), import('../Api')]);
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
    changeAllergies: (...allergies: string[]) => store.dispatch(Account.accountInfoUpdate({ allergies })),
    allergies: () => store.getState().accountInfo.allergies,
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
  device.goOnline(true);

  await device.signIn('ben');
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

test('a user who deletes his account takes nothing along that another one has not sent', async () => {
  device.goOnline(false);
  await write('Bauchweh');
  await device.signIn('ben');
  await write('geht niemanden etwas an');
  deleteJournal();
  await device.signIn('ada');
  expect(notes()).toEqual(['Bauchweh']);
});
