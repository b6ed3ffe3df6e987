import { createDevice, createSensor, openTestApp, PASSWORD, type TestApp, type TestDevice, type TestSensor } from '../testing/testApp';

const email = 'ada@example.org';
const phone = createDevice();
const newPhone = createDevice();

let server: TestApp;
beforeEach(async () => {
  server = await openTestApp();
});
afterEach(() => server.close());

const post = (path: string, body: unknown, loginToken?: string) =>
  server.send('POST', `/api/v4/auth/login/${path}/`, body, loginToken === undefined ? {} : { 'Login-Token': loginToken });
const metadata = (token: string | undefined) => server.send('GET', '/api/v4/auth/metadata/', undefined, { 'Access-Token': token ?? '' });

/** Proves that the device holds its key. Resolves to the response, which contains the next login token. */
async function possess(id: number, { sign }: TestDevice) {
  const { data } = await post('possession/challenge', { device: id });
  return post('possession', { signature: sign(data.challenge ?? '') }, data.loginToken);
}

test('a linked device signs in with its key and the password', async () => {
  const { device } = await server.signUp(email, phone);
  const { data } = await possess(device, phone);
  const signedIn = await post('password', { email, password: PASSWORD }, data.loginToken);
  expect(await metadata(signedIn.data.accessToken)).toMatchObject({ status: 200, data: { email } });

  expect(await post('password', { email, password: `${PASSWORD}!` }, data.loginToken)).toMatchObject({
    status: 400,
    data: { non_field_errors: ['E-Mail-Adresse oder Passwort ist falsch.'] },
  });
});

test('a sign-in as the linked device is refused without a valid signature by its key', async () => {
  const { device } = await server.signUp(email, phone);
  expect(await possess(device, newPhone)).toMatchObject({ status: 400 });
  expect(await possess(0, phone)).toMatchObject({ status: 400 });

  const { data } = await post('possession/challenge', { device });
  for (const token of [data.loginToken, '', 'a.b.c']) {
    expect(await post('password', { email, password: PASSWORD }, token)).toMatchObject({ status: 400 });
  }
});

test('the recovery code links a new device and signs out the old one', async () => {
  const old = await server.signUp(email, phone);
  const { data } = await post('password', { email, password: PASSWORD });
  expect(data).toEqual({ loginToken: expect.any(String) });

  expect(await post('recovery', { code: 'ABCD-EFGH-JKLM' }, data.loginToken)).toMatchObject({ status: 400 });
  const typed = old.recoveryCode.toLowerCase().replaceAll('-', ' ');
  const recovered = await post('recovery', { code: typed }, data.loginToken);
  const session = { 'Access-Token': recovered.data.accessToken ?? '' };
  expect(await server.send('PATCH', '/api/v4/auth/device/', { key: 'not a key' }, session)).toMatchObject({ status: 400 });
  expect(await server.send('PATCH', '/api/v4/auth/device/', { key: newPhone.key }, session)).toMatchObject({ status: 200 });
  const fresh = await server.send('POST', '/api/v4/auth/recovery-code/generate/', undefined, session);

  expect(await metadata(old.accessToken)).toMatchObject({ status: 401 });
  expect(await server.send('POST', '/api/v4/auth/access-tokens/', undefined, { 'Kelvo-Token': old.refreshToken })).toMatchObject({
    status: 401,
  });
  expect(await possess(old.device, phone)).toMatchObject({ status: 400 });
  expect(await metadata(recovered.data.accessToken)).toMatchObject({ status: 200 });
  expect(await possess(Number(fresh.data.device), newPhone)).toMatchObject({ status: 200 });
});

test('the fingerprint signs in on the linked device, once for each challenge, until it is switched off', async () => {
  const { device, session } = await server.signUp(email, phone);
  const finger = createSensor();
  const stored = await server.send('PATCH', '/api/v4/auth/device/', { biometricKey: finger.key }, session);
  expect(stored.data).toEqual({ key: phone.key });

  const ask = async () => (await post('biometric/challenge', {}, (await possess(device, phone)).data.loginToken)).data;
  const signIn = async ({ unlock }: TestSensor, changes = {}) => {
    const { challenge = '', loginToken } = await ask();
    return post('biometric', { signature: unlock(challenge, changes) }, loginToken);
  };
  expect(await metadata((await signIn(finger)).data.accessToken)).toMatchObject({ status: 200 });

  const { challenge = '', loginToken } = await ask();
  const answer = { signature: finger.unlock(challenge, { count: 7 }) };
  expect(await post('biometric', answer, loginToken)).toMatchObject({ status: 200 });
  expect(await post('biometric', answer, loginToken)).toMatchObject({ status: 400 });

  const counted = { count: 8 };
  for (const forged of [
    signIn(createSensor(), counted),
    signIn(finger, { ...counted, type: 'webauthn.create' }),
    signIn(finger, { ...counted, origin: 'https://kelvo.example' }),
    signIn(finger, { ...counted, host: 'kelvo.example' }),
    signIn(finger, { ...counted, flags: 1 }),
    signIn(finger, { count: 7 }),
    post('biometric', { signature: 'nonsense' }, (await ask()).loginToken),
  ]) {
    expect(await forged).toEqual({ status: 400, data: { non_field_errors: ['Dieses Gerät ist nicht mehr mit dem Account verknüpft.'] } });
  }
  expect(await signIn(finger, counted)).toMatchObject({ status: 200 });

  await server.send('GET', '/api/v4/auth/biometrics/disable/', undefined, session);
  expect(await signIn(finger, { count: 9 })).toMatchObject({ status: 400 });
});

test('demo accounts take the demo recovery code again and again, others never', async () => {
  await server.signUp(email, phone);
  const recover = async (address: string, password: string) => {
    const { data } = await post('password', { email: address, password });
    return (await post('recovery', { code: 'KELV-DEMO-CODE' }, data.loginToken)).status;
  };
  expect(await recover('mia@kelvo.example', 'Kelvo-Demo-2026')).toBe(200);
  expect(await recover('mia@kelvo.example', 'Kelvo-Demo-2026')).toBe(200);
  expect(await recover(email, PASSWORD)).toBe(400);
});

test('a sign-out invalidates all renewed tokens of its session, but no other session', async () => {
  const { accessToken, refreshToken, device } = await server.signUp(email, phone);
  const other = await post('password', { email, password: PASSWORD }, (await possess(device, phone)).data.loginToken);
  const renewed = (await server.send('POST', '/api/v4/auth/access-tokens/', undefined, { 'Kelvo-Token': refreshToken })).data;

  await server.send('POST', '/api/v4/auth/logout/', { tokens: [refreshToken, accessToken] });
  expect(await metadata(renewed.token)).toMatchObject({ status: 401 });
  const again = await server.send('POST', '/api/v4/auth/access-tokens/', undefined, { 'Kelvo-Token': renewed.refreshToken ?? '' });
  expect(again).toMatchObject({ status: 401 });
  expect(await metadata(other.data.accessToken)).toMatchObject({ status: 200 });
});

test('ten wrong passwords lock an address for a quarter of an hour, but its linked device is counted separately', async () => {
  const { device } = await server.signUp(email, phone);
  const linked = async (password: string) => post('password', { email, password }, (await possess(device, phone)).data.loginToken);
  const locked = {
    status: 400,
    data: { non_field_errors: ['Das Passwort war zu oft falsch. Bitte versuche es in einer Viertelstunde erneut.'] },
  };
  const tryTenTimes = (address: string) =>
    Promise.all(Array.from({ length: 10 }, () => post('password', { email: address, password: 'wrong' })));

  await tryTenTimes(email);
  expect(await post('password', { email: ` ${email.toUpperCase()}`, password: PASSWORD })).toEqual(locked);
  expect(await linked(PASSWORD)).toMatchObject({ status: 200 });
  // An address without an account is locked as well: otherwise the lock would reveal who has one.
  await tryTenTimes('nobody@example.org');
  expect(await post('password', { email: 'nobody@example.org', password: PASSWORD })).toEqual(locked);

  server.clock.now += 15 * 60_000 - 1;
  expect(await post('password', { email, password: PASSWORD })).toEqual(locked);
  server.clock.now += 1;
  expect(await post('password', { email, password: PASSWORD })).toMatchObject({ status: 200 });

  for (let attempt = 1; attempt <= 10; attempt += 1) {
    await linked('wrong');
  }
  expect(await linked(PASSWORD)).toEqual(locked);
  expect(await post('password', { email, password: PASSWORD })).toMatchObject({ status: 200 });

  // Attempts that were counted while the server's clock was ahead lock nobody out once the clock is right again.
  server.clock.now += 30 * 86400_000;
  await tryTenTimes(email);
  server.clock.now -= 30 * 86400_000;
  expect(await post('password', { email, password: PASSWORD })).toMatchObject({ status: 200 });
});

test('after a renewal, the old tokens stay valid until they are revoked or expire', async () => {
  const { accessToken, refreshToken } = await server.signUp(email, phone);
  const renew = (token: string | undefined) =>
    server.send('POST', '/api/v4/auth/access-tokens/', undefined, { 'Kelvo-Token': token ?? '' });

  const renewed = await renew(refreshToken);
  expect(await renew(refreshToken)).toMatchObject({ status: 200 });
  expect(await metadata(accessToken)).toMatchObject({ status: 200 });

  await server.send('POST', '/api/v4/auth/logout/', { tokens: [refreshToken, 'nonsense', 7] });
  expect(await renew(refreshToken)).toMatchObject({ status: 401 });
  expect(await metadata(accessToken)).toMatchObject({ status: 200 });

  server.clock.now += 3600_000;
  expect(await metadata(renewed.data.token)).toMatchObject({ status: 401 });
  expect(await metadata((await renew(renewed.data.refreshToken)).data.token)).toMatchObject({ status: 200 });
  // A refresh token is accepted only for a renewal, not as an access token.
  expect(await metadata(renewed.data.refreshToken)).toMatchObject({ status: 401 });
  const [header, payload = ''] = accessToken.split('.');
  expect(await metadata(`${header}.${payload}.`)).toMatchObject({ status: 401 });
});
