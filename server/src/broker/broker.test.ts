/*
 * Plays the broker's sign-in from start to end over HTTP, as the app and the insured person would.
 * `request` asks for an insurer's page, `visitInsurer` follows its links and trades the return
 * address for a code, and `redeem` turns that code into an ID token. The tests then use ID tokens
 * to log in, link an account or register. Each step needs what the step before it returned, so the
 * helpers build on each other in that order.
 */
import { createHash } from 'node:crypto';

import { CODE, createDevice, openTestApp, PASSWORD, type TestApp } from '../testing/testApp';
import { insured } from './insured';

/**
 * The hash of this value goes into `request`, and the value itself into `redeem`. The two match
 * unless a test overrides one of them. PKCE allows 43 to 128 characters.
 */
const VERIFIER = 'a'.repeat(86);
/**
 * The broker accepts just the path `/auth/login` on an origin of the app, without a query or hash.
 */
const RETURN = 'http://localhost/auth/login';
/**
 * Must equal an `issuer` in the list of insurers, which is built from the name: "Barmer" becomes
 * `barmer`.
 */
const INSURER = 'https://barmer.example/health-id';
const client_id = 'kelvo';

let server: TestApp;
// The helpers read `server` when they are called, so each test works with the app that was opened
// for it.
beforeEach(async () => {
  server = await openTestApp();
});
afterEach(() => server.close());

/**
 * Lists the links of a page in their order, which the callers rely on to pick one. In HTML an `&`
 * in an address is written `&amp;`, so it is turned back before the link is used.
 */
const linksOn = async (address: string) => {
  const text = await (await server.app.request(address)).text();
  return [...text.matchAll(/href="([^"]+)"/g)].map(([, link = '']) => link.replaceAll('&amp;', '&'));
};

/**
 * By default every parameter is valid. A test passes in `changes` only what should differ, and
 * these win because they are spread last.
 */
const request = (changes: Record<string, string> = {}) => {
  const query = {
    response_type: 'code',
    client_id,
    state: 'mine',
    redirect_uri: RETURN,
    code_challenge: createHash('sha256').update(VERIFIER).digest('base64url'),
    code_challenge_method: 'S256',
    provider: INSURER,
  };
  return server.send('GET', `/connect/auth?${new URLSearchParams({ ...query, ...changes }).toString()}`);
};

/** Signs in at the insurer. Resolves to the query parameters of the URL with which the exchange responds. */
async function visitInsurer(person: (typeof insured)[number], isApproved = true) {
  const page = (await request()).data.url ?? '';
  // The page lists the people in the order of `insured`, so a person's index is also the index of
  // their link. That link is only a query, so it is resolved against the page's address below.
  const choice = (await linksOn(page))[insured.indexOf(person)] ?? '';
  const [approve, refuse] = await linksOn(new URL(choice, page).href);
  const redirectUrl = isApproved ? approve : refuse;
  // The chosen link is not opened. It already contains the insurer's signed answer, and the
  // exchange reads it from the address.
  const { data } = await server.send('POST', '/oidcf/exchange/mobile', { redirectUrl, clientId: client_id });
  return Object.fromEntries(new URL(data.redirectUrl ?? '').searchParams);
}

async function redeem(code = '', changes: Record<string, string> = {}) {
  const form = { grant_type: 'authorization_code', code, client_id, redirect_uri: RETURN, code_verifier: VERIFIER, ...changes };
  const answer = await server.app.request('/connect/token', { method: 'POST', body: new URLSearchParams(form) });
  return { status: answer.status, ...((await answer.json()) as { id_token?: string; error?: string }) };
}

test('an insured person who approves signs in, and one who refuses does not', async () => {
  const [gesa, nils] = insured;
  const { code, state } = await visitInsurer(gesa);
  expect(state).toBe('mine');
  const { id_token: token } = await redeem(code);
  const phone = createDevice();
  // Reuses one device key, so that the two logins with Gesa's token differ in nothing but the
  // order.
  const login = (body: object) => server.send('POST', '/api/auth/login/health-id/', { key: phone.key, ...body });
  const { data } = await login({ token });
  const session = { 'Access-Token': data.accessToken ?? '' };
  expect(await server.send('GET', '/api/v4/auth/metadata/', undefined, session)).toMatchObject({ data: { nickname: 'Gesa' } });
  // An ID token is good for one login: the same request fails the second time.
  expect(await login({ token })).toMatchObject({ status: 400 });

  expect(await visitInsurer(nils, false)).toEqual({ error: 'access_denied', state: 'mine' });
  // Nils has approved this time, so he gets an ID token, but no account is linked to his number.
  const unknown = await redeem((await visitInsurer(nils)).code);
  expect(await login({ token: unknown.id_token })).toMatchObject({
    data: { non_field_errors: ['Mit dieser Gesundheits-ID ist kein Account verknüpft.'] },
  });
});

test('a code works once, and only for the app that asked for it', async () => {
  // Every attempt needs a new code, because the token route revokes the code before it checks the
  // rest. A failed attempt uses it up too.
  const code = async () => (await visitInsurer(insured[0])).code;
  for (const [field, value] of Object.entries({
    code_verifier: 'b'.repeat(86),
    client_id: 'other',
    redirect_uri: 'http://localhost/other',
  })) {
    expect(await redeem(await code(), { [field]: value })).toEqual({ status: 400, error: 'invalid_grant' });
  }
  const good = await code();
  expect(await redeem(good)).toMatchObject({ status: 200 });
  expect(await redeem(good)).toMatchObject({ status: 400 });
});

// Each row changes one parameter of a valid request, so the expected error can only come from that
// one.
test.each([
  ['a return address on another website', { redirect_uri: 'https://elsewhere.example/auth/login' }, 'invalid_redirect_uri'],
  ['an unknown insurer', { provider: 'https://elsewhere.example' }, 'invalid_request'],
  ['an unhashed challenge', { code_challenge_method: 'plain' }, 'invalid_request'],
])('a sign-in request with %s is refused', async (_, changes, error) => {
  expect(await request(changes)).toEqual({ status: 400, data: { error } });
});

test('a health ID can be linked to one account only, until it is removed from that account', async () => {
  const ada = await server.signUp('ada@example.org', createDevice());
  const bo = await server.signUp('bo@example.org', createDevice());
  const link = async (person: (typeof insured)[number], { session }: typeof ada) => {
    // Signs in anew for every attempt, so that a used ID token can't be the reason for a refusal.
    const { id_token: token } = await redeem((await visitInsurer(person)).code);
    return (await server.send('POST', '/api/auth/health-id/', { token, organization_name: 'Barmer' }, session)).status;
  };
  const [gesa, nils] = insured;
  // The calls run one after another, in this order. Gesa's number already belongs to another
  // account, Nils can be linked to Ada, linking him to her again changes nothing, and Bo comes too
  // late.
  expect([await link(gesa, ada), await link(nils, ada), await link(nils, ada), await link(nils, bo)]).toEqual([400, 200, 200, 400]);
  expect((await server.send('GET', '/api/v4/auth/health-id/', undefined, ada.session)).data).toEqual({
    health_ids: [{ id: nils.number, organization_name: 'Barmer' }],
  });
  await server.send('DELETE', `/api/v4/auth/health-id/${nils.number}/`, undefined, ada.session);
  const { id_token: token } = await redeem((await visitInsurer(nils)).code);
  const login = await server.send('POST', '/api/auth/login/health-id/', { token, key: createDevice().key });
  expect(login.data).toEqual({ non_field_errors: ['Mit dieser Gesundheits-ID ist kein Account verknüpft.'] });
  expect(await link(nils, bo)).toBe(200);
});

test('a user who signed up with a health ID can set a password once they have an email address', async () => {
  const { id_token: token } = await redeem((await visitInsurer(insured[1])).code);
  const { accessToken = '' } = (await server.send('POST', '/api/auth/registration/health-id/', { token, key: createDevice().key })).data;
  const ask = (method: string, path: string, body: object) => server.send(method, `/api/${path}`, body, { 'Access-Token': accessToken });
  // The current password is empty because an account that was created with a health ID has none
  // yet.
  const start = () => ask('POST', 'v4/auth/password/change/start/', { current_password: '', new_password: PASSWORD });
  expect(await start()).toMatchObject({ status: 400, data: { new_password: [expect.stringContaining('E-Mail-Adresse')] } });

  await ask('PATCH', 'v2/auth/email/', { email: 'nils@example.org' });
  await server.send('GET', (await server.mailsTo('nils@example.org'))[0]?.link ?? '');
  // The start that was refused above now succeeds, and its `tx_id` ties the code to this change.
  const { tx_id } = (await start()).data;
  await ask('POST', 'v4/auth/password/change/verify/', { tx_id, pin: CODE });
  const login = await server.send('POST', '/api/v4/auth/login/password/', { email: 'nils@example.org', password: PASSWORD });
  expect(login.status).toBe(200);
});
