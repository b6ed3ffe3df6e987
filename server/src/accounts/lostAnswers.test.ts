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

/** A new phone, on which the password was right. */
const startLogin = async () => ({ 'Login-Token': (await post('login/password', { email, password: PASSWORD })).data.loginToken ?? '' });

/** What the app does once a recovery code has signed it in. Gives the phone's number. */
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
  /** What the app does once it has the answer. From then on the step is used up. */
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
  'a recovery code, days later': async () => {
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
        server.clock.now += hours * 3600_000; // when it is sent again, the token has expired
        hours += 1;
        return server.send('DELETE', '/api/v4/auth/metadata/', undefined, session);
      },
    };
  },
};

test.each(Object.entries(steps))('when the answer gets lost, %s gives the same success again, until it was seen', async (_, begin) => {
  const { send, goOn } = await begin();
  expect(await send()).toMatchObject({ status: 200 }); // thrown away
  const answer = await send();
  const later = goOn ? [await goOn(answer), await send()] : [];
  expect([answer, ...later].map(({ status }) => status)).toEqual(goOn ? [200, 200, 400] : [200]);
});

test('what may be repeated opens nothing for others: wrong codes count, other devices are refused, lost sessions end', async () => {
  const started = await startSignUp();
  const confirm = (code: string) => post('registration/confirm', { code }, started);
  const { token = '' } = (await confirm(CODE)).data;
  const finish = ({ key }: { key: string }) => post('registration/finish', { key }, { 'Registration-Token': token });
  await finish(phone); // thrown away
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

/** Each ends where the new phone shows the next code, or would. Gives the phone's number. */
const moves: Record<string, (code: string) => Promise<unknown>> = {
  'a linking': async (code) => linkNewPhone((await post('login/recovery', { code }, await startLogin())).data.accessToken),
  'a password reset': async (code) => {
    const { rst_token } = (await (await startReset())()).data;
    const { data } = await post('reset/complete', { recovery_code: code, new_password: PASSWORD, key: newPhone.key }, bearer(rst_token));
    await read(data.access_token);
    return data.device;
  },
};

test.each(Object.entries(moves))('after %s the old code holds until the next is noted, and no longer', async (_, move) => {
  const { recoveryCode } = await server.signUp(email, phone);
  await move(recoveryCode); // the tab is closed, and its storage gone
  const device = await move(recoveryCode);
  await post('recovery-code/generate', {}, { 'Access-Token': await signInLinked(device) }); // a fresh one shows, and is lost too
  expect(await move(recoveryCode)).toBe(device);
  expect(await openJournal(await signInLinked(device))).toMatchObject({ status: 200 });
  expect(await post('login/recovery', { code: recoveryCode }, await startLogin())).toMatchObject({ status: 400 });
});

test('a phone that has not got the next code ends none when it asks for the journal', async () => {
  const { recoveryCode, device } = await server.signUp(email, phone);
  const recover = async () => post('login/recovery', { code: recoveryCode }, await startLogin());
  const { rst_token } = (await (await startReset())()).data;
  const reset = { recovery_code: recoveryCode, new_password: PASSWORD, key: phone.key };
  expect(await post('reset/complete', reset, bearer(rst_token))).toMatchObject({ status: 200 }); // thrown away
  expect(await openJournal(await signInLinked(device, phone))).toMatchObject({ status: 200 });
  // Another phone is signed in by the code, and not linked yet.
  expect(await openJournal((await recover()).data.accessToken)).toMatchObject({ status: 200 });
  expect(await recover()).toMatchObject({ status: 200 });
});

test('a code that nobody came in with ends with the next one, also before the journal was asked for', async () => {
  const { recoveryCode, session } = await server.signUp(email, phone);
  await post('recovery-code/generate', {}, session);
  expect(await post('login/recovery', { code: recoveryCode }, await startLogin())).toMatchObject({ status: 400 });
});

test('a new recovery code from the profile ends all older ones at once, also one whose answer got lost', async () => {
  const { recoveryCode, session } = await server.signUp(email, phone);
  await openJournal(session['Access-Token']);
  const recover = async (code: string) => (await post('login/recovery', { code }, await startLogin())).status;
  expect(await recover(recoveryCode)).toBe(200); // thrown away
  const fresh = (await post('recovery-code/generate', {}, session)).data.code ?? '';
  expect([await recover(recoveryCode), await recover(fresh)]).toEqual([400, 200]);
});

test('a deleted account is gone only for who held it: no other token deletes or is told so', async () => {
  const { session } = await server.signUp(email, phone);
  const remove = (token: string) => server.send('DELETE', '/api/v4/auth/metadata/', undefined, { 'Access-Token': token });
  await post('logout', { tokens: [session['Access-Token']] });
  expect(await remove(session['Access-Token'])).toMatchObject({ status: 401 });
  const [header, claims] = session['Access-Token'].split('.');
  for (const forged of ['', 'nonsense', `${header}.${claims}.`]) {
    expect(await remove(forged)).toMatchObject({ status: 401 });
  }
});

test('only the linked device may still name the address that was replaced while its app was closed', async () => {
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
  // Now it knows the new one.
  expect([await signIn('new@example.org'), await signIn(email)]).toEqual([200, 400]);
});
