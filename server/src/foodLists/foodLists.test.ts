import { accountByEmail } from '../accounts';
import { foods } from '../food';
import { tags } from '../food/tags';
import { createDevice, openTestApp } from '../testing/testApp';

const LIST = '/api/v2/programmes/food-lists/31';

test('a food list rates every food, and leaves out what the user is allergic to until he chooses himself', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const get = (address: string) => server.send('GET', address, undefined, session);

  const ratings = foods.map(({ id, tolerance }) => ({ id, ...tolerance }));
  expect((await get(`${LIST}/?limit=100&offset=500`)).data).toEqual({ results: ratings.slice(500), next: null });

  accountByEmail(server.context, 'ada@example.org')?.metadata.allergies.push('milk');
  expect((await get(`${LIST}/config/`)).data).toEqual({ hiddenTags: [tags.milk?.id] });
  await server.send('PATCH', `${LIST}/config/`, { hiddenTags: [31] }, session);
  expect((await get(`${LIST}/config/`)).data).toEqual({ hiddenTags: [31] });
  expect(await server.send('PATCH', `${LIST}/config/`, { hiddenTags: ['31'] }, session)).toMatchObject({ status: 400 });
  // An article, but no food list.
  expect(await get('/api/v2/programmes/food-lists/1/config/')).toMatchObject({ status: 404 });
  server.close();
});
