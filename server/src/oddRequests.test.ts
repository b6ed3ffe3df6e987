import { accountByEmail } from './accounts';
import { type Account } from './accounts/accountTypes';
import { articles } from './articles';
import { createDevice, openTestApp, PASSWORD } from './testing/testApp';

/** Unusual values as JSON text, because `JSON.stringify` can't produce all of them. */
const ODD = {
  'a list without end': `${'['.repeat(10_000)}${']'.repeat(10_000)}`,
  'half a character': String.raw`"\ud800@example.org"`,
  'an endless number': '1e999',
  'a record that is no text': '{"toString":1,"valueOf":1}',
  'a new prototype': '{"__proto__":{"id":1}}',
  'lists of nothing': '[null,[null]]',
};
/** Valid fields that most routes require, so that an odd value beside them gets past the first checks. */
const GOOD = {
  nickname: 'Ada',
  email: 'bo@example.org',
  password: PASSWORD,
  realmIdString: 'e-1',
  trackingType: 'food',
  timestamptracking: '2026-03-09T08:15:00.000Z',
  timestampLastModified: '2026-03-09T08:16:00.000Z',
};
const FIELDS = ['email', 'device', 'doctor', 'diseases', 'rating', 'timestamptracking', 'mealItems', 'medication', 'somethingNew'];

test('odd values in a request cause no server error on any route, neither at once nor later', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const routes = server.app.routes.filter(({ method, path }) => method !== 'ALL' && path.startsWith('/api/') && !/[{*]/.test(path));
  const request = async (method: string, path: string, body?: string) => {
    const answer = await server.app.request(path.replaceAll(/:\w+/g, 'x'), { method, headers: session, body });
    return `${answer.status} ${method} ${path}`;
  };
  const writing = routes.filter(({ method }) => method !== 'GET' && method !== 'DELETE');
  const reading = routes.filter(({ method }) => method === 'GET');

  const failed = [];
  for (const [name, value] of Object.entries(ODD)) {
    const bodies = [value, ...FIELDS.map((field) => `${JSON.stringify(GOOD).slice(0, -1)},"${field}":${value}}`)];
    for (const { method, path } of writing) {
      const answers = await Promise.all(bodies.map((body) => request(method, path, body)));
      failed.push(...answers.filter((answer) => answer.startsWith('5')).map((answer) => `${answer}: ${name}`));
    }
    const answers = await Promise.all([...reading, { path: '/inbox' }, { path: '/support' }].map(({ path }) => request('GET', path)));
    failed.push(...answers.filter((answer) => answer.startsWith('5')).map((answer) => `${answer} after ${name}`));
  }
  expect(failed).toEqual([]);
  expect(await request('GET', '/api/v4/tracking/getTrackingDataPoints/')).toMatch(/^200/); // still signed in
  server.close(); // would throw if one of the odd values could not be written to disk
});

test('a body that is too big gets a 413, but a very long note is accepted', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const send = (address: string, size: number) => server.send('PUT', `/api/v4/tracking/${address}`, 'x'.repeat(size), session);
  expect(await send('uploadMealItemImage/meal-1/', 6_000_000)).toEqual({ status: 413, data: { detail: expect.any(String) } });
  expect(await send('uploadMealItemImage/meal-1/', 3_000_000)).toMatchObject({ status: 200 });
  const note = (size: number) =>
    server.send('POST', '/api/v4/tracking/postTrackingDataPoint/', { ...GOOD, text: 'x'.repeat(size) }, session);
  expect([await note(3_000_000), await note(1_000_000)]).toMatchObject([{ status: 413 }, { status: 200 }]);
  expect(await server.send('POST', '/analytics/events', 'x'.repeat(3_000_000))).toMatchObject({ status: 413 });

  // Without a session, a long body is refused before it is parsed. A 401 makes the app renew its session and repeat the request.
  const signIn = (headers: Record<string, string>) =>
    server.send('POST', '/api/v4/auth/login/password/', { email: 'x'.repeat(100_000) }, headers);
  expect([await signIn({}), await signIn({ 'Access-Token': 'expired' })]).toMatchObject([{ status: 413 }, { status: 401 }]);
  server.close();
});

test('no account can make its documents so long that comparing them at each request holds up others', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const long = 'x'.repeat(900_000);
  const send = (method: string, address: string, body: object) => server.send(method, `/api/${address}/`, body, session);
  await send('POST', 'feedback/feedback', { message: long });
  await send('PATCH', `programmes/articles/${articles[0]?.id}`, { progress: 1, feedback: long });
  await send('PATCH', 'v4/auth/metadata', { doctor: { name: long } });
  for (let spelling = 0; spelling < 60; spelling += 1) {
    const slug = [...'ibd-week-4'].map((letter, index) => ((spelling >> index) & 1 ? letter.toUpperCase() : letter)).join('');
    const { data } = await send('POST', `v2/questionnaires/${slug}`, {});
    const answers = [{ question: 'helped', value: long, answered: GOOD.timestamptracking }];
    await send('PATCH', `v2/questionnaires/${slug}/${data.id}`, { answers, completed: null });
  }
  const account = accountByEmail(server.context, 'ada@example.org') as Account;
  const { questionnaires } = server.context.personalParts(account) as { questionnaires: { submissions: object[] } };
  expect(questionnaires.submissions.length).toBeLessThan(60);
  expect(JSON.stringify([account, server.context.personalParts(account)]).length).toBeLessThan(50_000);
  server.close();
});
