import { CODE, createDevice, openTestApp, PASSWORD, type TestApp, WRONG_CODE } from '../testing/testApp';

const START = '/api/v4/auth/registration/start/';
const CONFIRM = '/api/v4/auth/registration/confirm/';
const FINISH = '/api/v4/auth/registration/finish/';
const PROGRESS = '/api/v4/auth/registration/metadata/';

const device = createDevice();
const form = { nickname: 'Ada', email: 'Ada@Example.org', password: PASSWORD, diseases: ['HB:R'], acceptedPrivacyVersion: 725 };
const held = (token: string | undefined) => ({ 'Registration-Token': token ?? '' });

let server: TestApp;
beforeEach(async () => {
  server = await openTestApp();
});
afterEach(() => server.close());

const start = async () => held((await server.send('POST', START, form)).data.token);

test('a sign-up becomes an account once the code from the email is entered', async () => {
  const started = await start();
  expect(await server.mailsTo('ada@example.org')).toMatchObject([{ code: CODE, subject: 'Dein Verifizierungscode' }]);

  const onboardingState = { screen: 'EmailVerification', step: 'EmailVerification Checkpoint' };
  await server.send('PATCH', PROGRESS, { onboardingState }, started);
  expect((await server.send('GET', PROGRESS, undefined, started)).data).toEqual({ onboardingState });

  expect(await server.send('POST', FINISH, { key: device.key }, started)).toMatchObject({ status: 400 });
  const confirmed = held((await server.send('POST', CONFIRM, { code: CODE }, started)).data.token);
  const finished = await server.send('POST', FINISH, { key: device.key }, confirmed);
  const account = await server.send('GET', '/api/v4/auth/metadata/', undefined, { 'Access-Token': finished.data.accessToken ?? '' });
  expect(account.data).toMatchObject({
    nickname: 'Ada',
    email: 'ada@example.org',
    diseases: ['HB:R'],
    acceptedPrivacyVersion: 725,
    groups: [],
    onboardingState,
  });
});

test('a code can be mistyped three times and is good for three hours', async () => {
  const first = await start();
  const statuses = [];
  for (let attempt = 1; attempt <= 5; attempt += 1) {
    statuses.push((await server.send('POST', CONFIRM, { code: attempt < 5 ? WRONG_CODE : CODE }, first)).status);
  }
  expect(statuses).toEqual([400, 400, 400, 403, 403]);

  const second = await start();
  const third = await start();
  server.clock.now += 3 * 3600_000 - 1;
  expect(await server.send('POST', CONFIRM, { code: CODE }, third)).toMatchObject({ status: 200 });
  server.clock.now += 1;
  expect(await server.send('POST', CONFIRM, { code: CODE }, second)).toMatchObject({ status: 401, data: { detail: expect.any(String) } });
});

test('invalid fields of the form are reported by name, in the language of the app', async () => {
  const answer = await server.send('POST', START, { nickname: ' ', email: 'ada', password: 'kurz' }, { 'Accept-Language': 'en' });
  expect(answer).toEqual({
    status: 400,
    data: {
      nickname: ['Please enter your name.'],
      email: ['Please enter a valid email address.'],
      password: ['The password needs at least 12 characters of three different kinds.'],
    },
  });
});

test('only the owner of an email address learns that it already has an account', async () => {
  await server.signUp('ada@example.org', device);
  const again = await start();
  expect(await server.mailsTo('ada@example.org')).toMatchObject([{ subject: 'Du hast schon einen Account' }, { code: CODE }]);
  for (const code of [CODE, '']) {
    expect(await server.send('POST', CONFIRM, { code }, again)).toMatchObject({ status: 400 });
  }
});

test('a sign-up that began before a server update can be finished, and sign-ups are deleted after a day', async () => {
  const started = await start();
  const signUps = server.context.collection<{ id: string }>('registration');
  const [begun = { id: '' }] = signUps.all();
  signUps.delete(begun);
  Object.assign(
    server.context.state('registrations', () => ({})),
    { [begun.id]: begun },
  );
  const confirmed = held((await server.send('POST', CONFIRM, { code: CODE }, started)).data.token);
  expect(await server.send('POST', FINISH, { key: device.key }, confirmed)).toMatchObject({ status: 200 });

  server.clock.now += 24 * 3600_000 + 1;
  await start();
  expect(signUps.all()).toEqual([expect.not.objectContaining(begun)]);
  server.clock.now += 24 * 3600_000 + 1;
  await server.clearDeletions(); // even if nobody else signs up
  expect(signUps.all()).toEqual([]);
});
