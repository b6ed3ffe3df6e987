import { CODE, createDevice, openTestApp, PASSWORD, type TestApp, WRONG_CODE } from '../testing/testApp';

type Answer = Awaited<ReturnType<TestApp['send']>>;

const email = 'ada@example.org';
const NEW_PASSWORD = 'Neues-Wort-88';
const phone = createDevice();
const newPhone = createDevice();

let server: TestApp;
beforeEach(async () => {
  server = await openTestApp();
});
afterEach(() => server.close());

const post = (path: string, body: object, headers?: Record<string, string>) => server.send('POST', `/api/v4/auth/${path}/`, body, headers);
const read = (token = '') => server.send('GET', '/api/v4/auth/metadata/', undefined, { 'Access-Token': token });
const openJournal = (token = '') => server.send('GET', '/api/v4/tracking/getTrackingDataPoints/', undefined, { 'Access-Token': token });
const bearer = (token = '') => ({ Authorization: `Bearer ${token}` });

async function startSignUp() {
  const { data } = await post('registration/start', { nickname: 'Ada', email, password: PASSWORD });
  return { 'Registration-Token': data.token ?? '' };
}

/** Enters the right password on a new phone. Resolves to the header for the next step. */
const startLogin = async () => ({ 'Login-Token': (await post('login/password', { email, password: PASSWORD })).data.loginToken ?? '' });

/** What the app does after a sign-in with a recovery code: links the phone and gets the next code. Resolves to the device's id. */
async function linkNewPhone(accessToken = '') {
  await server.send('PATCH', '/api/v4/auth/device/', { key: newPhone.key }, { 'Access-Token': accessToken });
  return (await post('recovery-code/generate', {}, { 'Access-Token': accessToken })).data.device;
}

async function moveIn({ data }: Answer) {
  await linkNewPhone(data.accessToken);
  return openJournal(data.accessToken);
}

async function startReset() {
  const { tx_id } = (await post('reset/start', { email })).data;
  return () => post('reset/verify', { tx_id, pin: CODE });
}

interface Step {
  send: () => Promise<Answer>;
  /** The app's next request after it has received the response. From then on, `send` is refused. Omitted when `send` always works again. */
  goOn?: (answer: Answer) => Promise<Answer>;
}

const steps: Record<string, () => Promise<Step>> = {
  'the code that confirms a sign-up': async () => {
    const started = await startSignUp();
    return { send: () => post('registration/confirm', { code: CODE }, started) };
  },
  'the end of a sign-up': async () => {
    const { token = '' } = (await post('registration/confirm', { code: CODE }, await startSignUp())).data;
    return {
      send: () => post('registration/finish', { key: phone.key }, { 'Registration-Token': token }),
      goOn: ({ data }) => read(data.accessToken),
    };
  },
  'a recovery code on a new phone': async () => {
    const { recoveryCode } = await server.signUp(email, phone);
    const login = await startLogin();
    return { send: () => post('login/recovery', { code: recoveryCode }, login), goOn: moveIn };
  },
  'a recovery code that is entered again days later': async () => {
    const { recoveryCode } = await server.signUp(email, phone);
    return {
      send: async () => {
        server.clock.now += 3 * 86400_000;
        return post('login/recovery', { code: recoveryCode }, await startLogin());
      },
      goOn: moveIn,
    };
  },
  'the PIN of a forgotten password': async () => {
    await server.signUp(email, phone);
    return { send: await startReset() };
  },
  'a new password by recovery code': async () => {
    const { recoveryCode } = await server.signUp(email, phone);
    const { rst_token } = (await (await startReset())()).data;
    const reset = { recovery_code: recoveryCode, new_password: NEW_PASSWORD, key: newPhone.key };
    return { send: () => post('reset/complete', reset, bearer(rst_token)), goOn: ({ data }) => read(data.access_token) };
  },
  'the PIN of a password change': async () => {
    const { session } = await server.signUp(email, phone);
    const change = { current_password: PASSWORD, new_password: NEW_PASSWORD };
    const { tx_id } = (await post('password/change/start', change, session)).data;
    return {
      send: () => post('password/change/verify', { tx_id, pin: CODE }, session),
      goOn: () => post('password/change/start', { current_password: NEW_PASSWORD, new_password: PASSWORD }, session),
    };
  },
  'the code of a phone number': async () => {
    const { session } = await server.signUp(email, phone);
    await server.send('PATCH', '/api/v4/auth/phone-number/', { phoneNumber: '+4915112345678' }, session);
    return { send: () => post('phone-number/confirm', { code: CODE }, session) };
  },
  'the link that confirms a new address': async () => {
    const { session } = await server.signUp(email, phone);
    await server.send('PATCH', '/api/v2/auth/email/', { email: 'new@example.org' }, session);
    const [mail] = await server.mailsTo('new@example.org');
    return {
      send: () => server.send('GET', mail?.link ?? ''),
      goOn: async () => {
        await server.send('PATCH', '/api/v2/auth/email/', { email }, session);
        return server.send('GET', (await server.mailsTo(email))[0]?.link ?? '');
      },
    };
  },
  'the deletion of the account': async () => {
    const { session } = await server.signUp(email, phone);
    let hours = 0;
    return {
      send: () => {
        server.clock.now += hours * 3600_000; // by the second request, the access token has expired
        hours += 1;
        return server.send('DELETE', '/api/v4/auth/metadata/', undefined, session);
      },
    };
  },
};

test.each(Object.entries(steps))('when the response gets lost, %s succeeds again, until the app has received it', async (_, begin) => {
  const { send, goOn } = await begin();
  expect(await send()).toMatchObject({ status: 200 }); // this response gets lost
  const answer = await send();
  const later = goOn ? [await goOn(answer), await send()] : [];
  expect([answer, ...later].map(({ status }) => status)).toEqual(goOn ? [200, 200, 400] : [200]);
});

test('repeatable steps still count wrong codes, refuse other devices and end the session whose tokens got lost', async () => {
  const started = await startSignUp();
  const confirm = (code: string) => post('registration/confirm', { code }, started);
  const { token = '' } = (await confirm(CODE)).data;
  const finish = ({ key }: { key: string }) => post('registration/finish', { key }, { 'Registration-Token': token });
  await finish(phone); // this response gets lost
  const { recoveryCode = '' } = (await finish(phone)).data;
  expect(await finish(newPhone)).toMatchObject({ status: 400 });
  const tries = [await confirm(WRONG_CODE), await confirm(WRONG_CODE), await confirm(WRONG_CODE), await confirm(WRONG_CODE)];
  expect([...tries, await confirm(CODE)].map(({ status }) => status)).toEqual([400, 400, 400, 403, 403]);

  const login = await startLogin();
  const recover = (code: string) => post('login/recovery', { code }, login);
  const lost = await recover(recoveryCode);
  expect(await recover('ABCD-EFGH-JKLM')).toMatchObject({ status: 400 });
  const { accessToken } = (await recover(recoveryCode)).data;
  expect(await read(lost.data.accessToken)).toMatchObject({ status: 401 });
  expect(await read(accessToken)).toMatchObject({ status: 200 });
});

async function signInLinked(device: unknown, { sign } = newPhone) {
  const { challenge = '', loginToken = '' } = (await post('login/possession/challenge', { device })).data;
  const proof = (await post('login/possession', { signature: sign(challenge) }, { 'Login-Token': loginToken })).data;
  return (await post('login/password', { email, password: PASSWORD }, { 'Login-Token': proof.loginToken ?? '' })).data.accessToken ?? '';
}

/** Ways to move to the new phone with a recovery code, up to the screen that shows the next code. They resolve to the device's id. */
const moves: Record<string, (code: string) => Promise<unknown>> = {
  'linking a new phone': async (code) => linkNewPhone((await post('login/recovery', { code }, await startLogin())).data.accessToken),
  'a password reset': async (code) => {
    const { rst_token } = (await (await startReset())()).data;
    const { data } = await post('reset/complete', { recovery_code: code, new_password: PASSWORD, key: newPhone.key }, bearer(rst_token));
    await read(data.access_token);
    return data.device;
  },
};

test.each(Object.entries(moves))('after %s, the old recovery code stays valid until the user has noted the next one', async (_, move) => {
  const { recoveryCode } = await server.signUp(email, phone);
  await move(recoveryCode); // the user closes the tab before noting the next code, and the browser deletes its storage
  const device = await move(recoveryCode);
  await post('recovery-code/generate', {}, { 'Access-Token': await signInLinked(device) }); // the next code is shown, and lost again
  expect(await move(recoveryCode)).toBe(device);
  expect(await openJournal(await signInLinked(device))).toMatchObject({ status: 200 });
  expect(await post('login/recovery', { code: recoveryCode }, await startLogin())).toMatchObject({ status: 400 });
});

test('the old recovery code stays valid when a phone opens the journal without having received the next one', async () => {
  const { recoveryCode, device } = await server.signUp(email, phone);
  const recover = async () => post('login/recovery', { code: recoveryCode }, await startLogin());
  const { rst_token } = (await (await startReset())()).data;
  const reset = { recovery_code: recoveryCode, new_password: PASSWORD, key: phone.key };
  expect(await post('reset/complete', reset, bearer(rst_token))).toMatchObject({ status: 200 }); // this response gets lost
  expect(await openJournal(await signInLinked(device, phone))).toMatchObject({ status: 200 });
  // Another phone signs in with the code, but is not linked yet.
  expect(await openJournal((await recover()).data.accessToken)).toMatchObject({ status: 200 });
  expect(await recover()).toMatchObject({ status: 200 });
});

test('a new recovery code replaces one that was never used, even before the journal was first opened', async () => {
  const { recoveryCode, session } = await server.signUp(email, phone);
  await post('recovery-code/generate', {}, session);
  expect(await post('login/recovery', { code: recoveryCode }, await startLogin())).toMatchObject({ status: 400 });
});

test('a recovery code from the profile invalidates all older ones, even one whose response got lost', async () => {
  const { recoveryCode, session } = await server.signUp(email, phone);
  await openJournal(session['Access-Token']);
  const recover = async (code: string) => (await post('login/recovery', { code }, await startLogin())).status;
  expect(await recover(recoveryCode)).toBe(200); // this response gets lost
  const fresh = (await post('recovery-code/generate', {}, session)).data.code ?? '';
  expect([await recover(recoveryCode), await recover(fresh)]).toEqual([400, 200]);
});

test('an account is not deleted with a revoked or forged token', async () => {
  const { session } = await server.signUp(email, phone);
  const remove = (token: string) => server.send('DELETE', '/api/v4/auth/metadata/', undefined, { 'Access-Token': token });
  await post('logout', { tokens: [session['Access-Token']] });
  expect(await remove(session['Access-Token'])).toMatchObject({ status: 401 });
  const [header, claims] = session['Access-Token'].split('.');
  for (const forged of ['', 'nonsense', `${header}.${claims}.`]) {
    expect(await remove(forged)).toMatchObject({ status: 401 });
  }
});

test('only the linked device may still sign in with the former email address, until it has used the new one', async () => {
  const { device, session } = await server.signUp(email, phone);
  await server.send('PATCH', '/api/v2/auth/email/', { email: 'new@example.org' }, session);
  const [mail] = await server.mailsTo('new@example.org');
  await server.send('GET', mail?.link ?? '');

  const signIn = async (address: string, proof = true) => {
    const asked = (await post('login/possession/challenge', { device })).data;
    const signature = phone.sign(asked.challenge ?? '');
    const { loginToken = '' } = (await post('login/possession', { signature }, { 'Login-Token': asked.loginToken ?? '' })).data;
    return (await post('login/password', { email: address, password: PASSWORD }, proof ? { 'Login-Token': loginToken } : {})).status;
  };
  expect([await signIn(email, false), await signIn(email), await signIn(email)]).toEqual([400, 200, 200]);
  // After the sign-in with the new address, the former one is refused.
  expect([await signIn('new@example.org'), await signIn(email)]).toEqual([200, 400]);
});
