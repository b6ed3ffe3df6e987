import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { CODE, createDevice, openTestApp, PASSWORD, type TestApp, WRONG_CODE } from '../testing/testApp';

const email = 'ada@example.org';
const phone = createDevice();
const NEW_PASSWORD = 'Neues-Wort-88';

let server: TestApp;
let account: Awaited<ReturnType<TestApp['signUp']>>;
beforeEach(async () => {
  server = await openTestApp();
  account = await server.signUp(email, phone);
});
afterEach(() => server.close());

const ask = (method: string, path: string, body?: unknown) => server.send(method, `/api/${path}`, body, account.session);
const login = async (address: string, password: string) =>
  (await server.send('POST', '/api/v4/auth/login/password/', { email: address, password })).status;

test('the PIN from the email and the recovery code together reset a forgotten password', async () => {
  const start = await ask('POST', 'v4/auth/reset/start/', { email: ` ${email} ` });
  const unknown = await ask('POST', 'v4/auth/reset/start/', { email: 'nobody@example.org' });
  expect(unknown).toEqual({ status: 200, data: { tx_id: expect.any(String) } });

  const verify = (pin: string, tx_id = start.data.tx_id) => ask('POST', 'v4/auth/reset/verify/', { pin, tx_id });
  for (const refused of [verify(WRONG_CODE), verify(CODE, unknown.data.tx_id), verify(CODE, '__proto__')]) {
    expect(await refused).toEqual({ status: 400, data: { non_field_errors: ['Der Code ist falsch.'] } });
  }
  const { data } = await verify(CODE);
  const newPhone = createDevice();
  const complete = (recovery_code?: string, new_password = NEW_PASSWORD) =>
    server.send(
      'POST',
      '/api/v4/auth/reset/complete/',
      { recovery_code, new_password, rst_token: data.rst_token, key: newPhone.key },
      { Authorization: `Bearer ${data.rst_token}` },
    );
  expect(await complete('ABCD-EFGH-JKLM')).toEqual({
    status: 400,
    data: { non_field_errors: ['Der Wiederherstellungscode ist ungültig.'] },
  });
  server.clock.now += 50 * 60_000; // the user had to look for their recovery code
  const done = await complete(account.recoveryCode);
  expect(done.data).toEqual({
    access_token: expect.any(String),
    refresh_token: expect.any(String),
    device: expect.any(Number),
    new_recovery_code: expect.stringMatching(/^\w{4}-\w{4}-\w{4}$/),
  });
  expect(await ask('GET', 'v4/auth/metadata/')).toMatchObject({ status: 401 });
  expect([await login(email, PASSWORD), await login(email, NEW_PASSWORD)]).toEqual([400, 200]);

  server.clock.now += 10 * 60_000;
  expect(await complete(account.recoveryCode)).toEqual({
    status: 400,
    data: { non_field_errors: [expect.stringContaining('Das Zurücksetzen hat zu lange gedauert')] },
  });
  expect((await verify(CODE)).data).toEqual({ non_field_errors: [expect.stringContaining('Der Code ist abgelaufen')] });
});

test('the code in the email stays valid when a stranger requests another one, until the password has changed', async () => {
  const other = await openTestApp({ codes: { registration: CODE } });
  const { recoveryCode } = await other.signUp(email, phone);
  const post = (step: string, body: object, headers = {}) => other.send('POST', `/api/v4/auth/reset/${step}/`, body, headers);
  const start = async () => (await post('start', { email })).data.tx_id;
  await start();
  other.clock.now += 14 * 60_000;
  const own = await start();
  other.clock.now += 2 * 60_000;
  const strange = await start();
  const [latest, first] = await other.mailsTo(email);
  expect(latest?.code).toBe(first?.code);

  const { status, data } = await post('verify', { tx_id: own, pin: first?.code });
  expect(status).toBe(200);
  const change = { recovery_code: recoveryCode, new_password: NEW_PASSWORD, key: phone.key };
  expect(await post('complete', change, { Authorization: `Bearer ${data.rst_token}` })).toMatchObject({ status: 200 });
  expect(await post('verify', { tx_id: strange, pin: first?.code })).toMatchObject({ status: 400 });
  await start();
  expect((await other.mailsTo(email))[0]?.code).not.toBe(first?.code);
  other.close();
});

test('wrong PINs for a password reset get the same responses whether or not the address has an account', async () => {
  const reset = (address: string) => ask('POST', 'v4/auth/reset/start/', { email: address });
  const answersFor = async (address: string) => {
    const [replaced, current] = [await reset(address), await reset(address)];
    const said = [];
    for (const { data } of [replaced, ...Array.from({ length: 6 }, () => current)]) {
      said.push((await ask('POST', 'v4/auth/reset/verify/', { pin: WRONG_CODE, tx_id: data.tx_id })).data);
    }
    return said;
  };
  const answers = await answersFor(email);
  expect(answers.at(-1)).toEqual({ non_field_errors: [expect.stringContaining('zu oft')] });
  expect(await answersFor('nobody@example.org')).toEqual(answers);
});

test('the PIN from the email changes the password and ends all other sessions', async () => {
  const { loginToken = '' } = (await server.send('POST', '/api/v4/auth/login/password/', { email, password: PASSWORD })).data;
  const code = { code: account.recoveryCode };
  const elsewhere = (await server.send('POST', '/api/v4/auth/login/recovery/', code, { 'Login-Token': loginToken })).data;
  const start = (current_password: string, new_password: string) =>
    ask('POST', 'v4/auth/password/change/start/', { current_password, new_password });
  expect(await start('wrong', NEW_PASSWORD)).toMatchObject({ status: 400, data: { current_password: [expect.any(String)] } });
  // The app trims the password at each sign-in, so one with a blank at the end would never work.
  expect(await start(PASSWORD, `${NEW_PASSWORD} `)).toMatchObject({ status: 400, data: { new_password: [expect.any(String)] } });
  expect(await start(PASSWORD, 'kurz')).toMatchObject({ status: 400, data: { new_password: [expect.any(String)] } });

  const { tx_id } = (await start(PASSWORD, NEW_PASSWORD)).data;
  expect(await ask('POST', 'v4/auth/password/change/verify/', { tx_id, pin: WRONG_CODE })).toMatchObject({
    status: 400,
    data: { error: 'Der Code ist falsch.' },
  });
  expect(await login(email, NEW_PASSWORD)).toBe(400);
  expect(await ask('POST', 'v4/auth/password/change/verify/', { tx_id, pin: CODE })).toMatchObject({ status: 200 });
  expect(await login(email, NEW_PASSWORD)).toBe(200);

  const seen = (token = '') => server.send('GET', '/api/v4/auth/metadata/', undefined, { 'Access-Token': token });
  expect([(await seen(elsewhere.accessToken)).status, (await seen(account.accessToken)).status]).toEqual([401, 200]);
});

test('an address or account gets at most five messages within a quarter of an hour', async () => {
  const form = { nickname: 'Bo', email: 'bo@example.org', password: PASSWORD };
  const signUp = () => server.send('POST', '/api/v4/auth/registration/start/', form);
  const reset = (address: string) => ask('POST', 'v4/auth/reset/start/', { email: address });
  const newAddress = () => ask('PATCH', 'v2/auth/email/', { email: 'new@example.org' });
  const newPassword = () => ask('POST', 'v4/auth/password/change/start/', { current_password: PASSWORD, new_password: NEW_PASSWORD });
  const tooOften = ['Du hast schon mehrere Nachrichten erhalten. Bitte warte eine Viertelstunde.'];
  const cases = [
    [signUp, { password: tooOften }],
    [() => reset('ada@example.org'), { non_field_errors: tooOften }],
    [() => reset('nobody@example.org'), { non_field_errors: tooOften }],
    [newAddress, { email: tooOften }],
  ] as const;
  server.clock.now += 15 * 60_000; // so that the emails of the sign-up no longer count
  for (const [send, refusal] of cases) {
    const answers = [];
    for (let mail = 1; mail <= 6; mail += 1) {
      answers.push(await send());
    }
    expect(answers.map(({ status }) => status < 400)).toEqual([true, true, true, true, true, false]);
    expect(answers[5]?.data).toEqual(refusal);
  }
  expect((await newPassword()).data).toEqual({ new_password: tooOften });
  expect(await server.mailsTo('bo@example.org')).toHaveLength(5);
});

test('a new email address replaces the old one once the link in the email is opened', async () => {
  expect(await ask('PATCH', 'v2/auth/email/', { email: 'New@Example.org' })).toMatchObject({ status: 200 });
  expect((await ask('GET', 'v4/auth/metadata/')).data).toMatchObject({
    email,
    unverifiedEmail: 'new@example.org',
    previouslyConfirmedEmail: email,
  });

  const [mail] = await server.mailsTo('new@example.org');
  expect(await server.send('GET', mail?.link ?? '')).toMatchObject({ status: 200 });
  expect((await ask('GET', 'v4/auth/metadata/')).data).toMatchObject({
    email: 'new@example.org',
    unverifiedEmail: '',
    previouslyConfirmedEmail: '',
  });
  expect(await login('new@example.org', PASSWORD)).toBe(200);
});

test('entering the current address again cancels the change to a mistyped one and invalidates its link', async () => {
  await ask('PATCH', 'v2/auth/email/', { email: 'mistyped@example.org' });
  expect((await ask('PATCH', 'v2/auth/email/', { email })).data).toEqual({ email, unverifiedEmail: '' });
  const [mail] = await server.mailsTo('mistyped@example.org');
  expect(await server.send('GET', mail?.link ?? '')).toMatchObject({ status: 400 });
  expect((await ask('GET', 'v4/auth/metadata/')).data).toMatchObject({ email, unverifiedEmail: '', previouslyConfirmedEmail: '' });
  expect(await server.mailsTo(email)).not.toContainEqual(expect.objectContaining({ link: expect.anything() }));
});

test('a phone number is stored once its code is entered, and the number of text messages is limited', async () => {
  const phoneNumber = '+4915112345678';
  const send = (number: string) => ask('PATCH', 'v4/auth/phone-number/', { phoneNumber: number });
  const confirm = (code: string) => ask('POST', 'v4/auth/phone-number/confirm/', { code });

  expect(await send('0151 123')).toMatchObject({ status: 400, data: { phoneNumber: [expect.any(String)] } });
  expect(await send(phoneNumber)).toMatchObject({ status: 200 });
  expect(await server.mailsTo(phoneNumber)).toMatchObject([{ code: CODE }]);
  expect(await confirm(WRONG_CODE)).toMatchObject({ status: 400, data: { code: ['Der Code ist falsch.'] } });
  expect((await ask('GET', 'v4/auth/metadata/')).data.phoneNumber).toBe('');
  await confirm(CODE);
  expect((await ask('GET', 'v4/auth/metadata/')).data.phoneNumber).toBe(phoneNumber);

  const statuses = [];
  for (let message = 2; message <= 6; message += 1) {
    statuses.push((await send(phoneNumber)).status);
  }
  expect(statuses).toEqual([200, 200, 200, 200, 429]);
  server.clock.now += 15 * 60_000;
  expect(await send(phoneNumber)).toMatchObject({ status: 200 });
});

test('the app can change only the writable fields of its account, and only to valid values', async () => {
  const timestampLastModified = '2026-03-09T08:07:06.005Z';
  const before = (await ask('GET', 'v4/auth/metadata/')).data;
  const changes = { nickname: 'Ida', favouriteFoodItems: [3097], timestampLastModified, timezone: '', doNotTrack: 'yes' };
  const { data } = await ask('PATCH', 'v4/auth/metadata/', {
    ...changes,
    groups: ['doctors'],
    type: 'study',
    email: 'x@example.org',
    username: 'x',
  });
  expect(data).toEqual({ ...before, nickname: 'Ida', favouriteFoodItems: [3097], timestampLastModified });
});

test('a deleted account leaves nothing behind', async () => {
  const folder = path.join(server.folder, 'accounts');
  await ask('PUT', 'v4/tracking/uploadMealItemImage/meal-1/', 'photo');
  expect(existsSync(folder)).toBe(true);
  const { username = '' } = (await ask('GET', 'v4/auth/metadata/')).data;
  const other = 'elsewhere@example.org';
  await ask('POST', 'v4/auth/reset/start/', { email });
  const mistyped = 'mistyped@example.org';
  await ask('PATCH', 'v2/auth/email/', { email: mistyped });
  await ask('PATCH', 'v2/auth/email/', { email: other });
  await ask('GET', (await server.mailsTo(other))[0]?.link?.replace('/api/', '') ?? '');
  await ask('PATCH', 'v4/auth/phone-number/', { phoneNumber: '+4915123456789' });
  await ask('PATCH', 'v4/auth/phone-number/', { phoneNumber: '+4915198765432' });
  await server.signUp('bo@example.org', createDevice());
  const isHeld = (text: string) =>
    readdirSync(server.folder, { withFileTypes: true }).some(
      (file) => file.isFile() && readFileSync(path.join(server.folder, file.name)).includes(text),
    );
  const traces = [email, mistyped, other, '3456789', '8765432', username];
  expect([...traces, 'bo@example.org'].filter(isHeld)).toEqual([...traces, 'bo@example.org']);

  expect(await ask('DELETE', 'v4/auth/metadata/')).toMatchObject({ status: 200 });
  await server.clearDeletions();
  expect([...traces, 'bo@example.org'].filter(isHeld)).toEqual(['bo@example.org']);
  expect(await server.mailsTo('bo@example.org')).toHaveLength(1);
  expect(existsSync(path.join(folder, username))).toBe(false);
  expect(await ask('GET', 'v4/auth/metadata/')).toMatchObject({ status: 401 });
  expect(await login(email, PASSWORD)).toBe(400);
});
