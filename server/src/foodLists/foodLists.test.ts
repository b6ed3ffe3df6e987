import { accountByEmail } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { foods } from '../food';
import { tags } from '../food/tags';
import { createDevice, openTestApp } from '../testing/testApp';

const LIST = '/api/v2/programmes/food-lists/31';

test('a food list rates every food, and hides new allergens until the user chooses again what to hide', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const get = (address: string) => server.send('GET', address, undefined, session);

  const ratings = foods.map(({ id, tolerance }) => ({ id, ...tolerance }));
  expect((await get(`${LIST}/?limit=100&offset=500`)).data).toEqual({ results: ratings.slice(500), next: null });

  const { metadata } = accountByEmail(server.context, 'ada@example.org') as Account;
  const hidden = async () => (await get(`${LIST}/config/`)).data.hiddenTags;
  const choose = (...hiddenTags: number[]) => server.send('PATCH', `${LIST}/config/`, { hiddenTags }, session);
  metadata.allergies = ['milk'];
  expect(await hidden()).toEqual([tags.milk?.id]);
  await choose(31);
  expect(await hidden()).toEqual([31]);

  metadata.allergies = ['milk', 'nuts'];
  expect(await hidden()).toEqual([31, tags.nuts?.id]);
  await choose(31);
  expect(await hidden()).toEqual([31]);
  metadata.allergies = ['milk'];
  await hidden();
  metadata.allergies = ['milk', 'nuts']; // the same allergy is added again
  await choose(31); // sent by an app that doesn't know about that allergy yet
  expect(await hidden()).toEqual([31, tags.nuts?.id]);
  expect(await server.send('PATCH', `${LIST}/config/`, { hiddenTags: ['31'] }, session)).toMatchObject({ status: 400 });
  // Article 1 exists, but it is no food list.
  expect(await get('/api/v2/programmes/food-lists/1/config/')).toMatchObject({ status: 404 });
  server.close();
});
