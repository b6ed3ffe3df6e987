import { createDevice, openTestApp } from './testing/testApp';

/** Routes that work without a session, such as those for the sign-up, the sign-in and public files. */
const OPEN = [
  '/api/status',
  '/api/v4/auth/generate-204/',
  '/api/v4/auth/logout/',
  '/api/v4/auth/registration/',
  '/api/v4/auth/login/',
  '/api/v4/auth/reset/',
  '/api/auth/login/',
  '/api/auth/registration/',
  '/api/v1/idps',
  '/api/v2/auth/email/confirm/',
  '/api/v3/food-items/pictures/',
  '/api/media/',
];

test('every API route except the open ones refuses requests without a session', async () => {
  const server = await openTestApp();
  const routes = server.app.routes.filter(
    ({ method, path }) => method !== 'ALL' && path.startsWith('/api/') && !OPEN.some((open) => path.startsWith(open)),
  );
  expect(routes.length).toBeGreaterThan(30);
  const answers = await Promise.all(
    routes.map(async ({ method, path }) => {
      const { status } = await server.send(method, path.replaceAll(/:\w+/g, '1'), method === 'GET' ? undefined : {});
      return `${status} ${method} ${path}`;
    }),
  );
  expect(answers.filter((answer) => !answer.startsWith('401'))).toEqual([]);
  server.close();
});

test('study questionnaires open one after the other, even when the clock of the phone is a year behind', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  await server.send('PATCH', '/api/v4/auth/metadata/', { onboardingDoneOnDate: '2025-03-10T09:00:00.000Z' }, session);
  const open = { 'Accept-Language': 'en', ...session };
  expect((await server.send('GET', '/api/v3/programmes/6/questionnaires-article/', undefined, open)).data).toMatchObject([
    { title: 'How are you at the start?', questionnaire_slug: 'ibd-main', active: true },
    { active: false },
    { active: false },
    { active: false },
  ]);
  server.close();
});
