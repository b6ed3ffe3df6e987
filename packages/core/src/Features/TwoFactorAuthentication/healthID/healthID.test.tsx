/*
 * Runs the real sign-in hook against a mocked browser window, broker and server, and tests the
 * sorting of insurers separately. `open` installs the mocks, renders the hook and returns `visit`,
 * which plays one complete attempt, along with the recorded requests. Each test changes only the
 * answers it is about; the defaults describe a successful sign-in. The session and device key are
 * global and are cleared before each test, so the checks for null show that a failed attempt has
 * stored nothing.
 */
import { sha256, toBase64Url, utf8Bytes } from '@kelvo/platform/cryptography';
import { openLink } from '@kelvo/platform/links';
import { act, renderHook, waitFor } from '@testing-library/react';

import { setUserChange } from '../../../Account';
import { getAccessToken, getDeviceId, getDeviceKey, getPreferedProvider, setAccessToken, setDeviceKey } from '../../../Api';
import { InSignIn, serve } from '../signIn/testing/server';
import { useGesundheitsIDAuth } from './hooks/useGesundheitsIDAuth';
import { type HealthIDPurpose } from './model/authWithBackend';
import { capitalised, providerSections } from './model/providerSections';

const session = { accessToken: 'a', refreshToken: 'r', device: 17 };
const LOGIN = '/auth/login/health-id/';
const LINK = '/auth/health-id/';

interface Answers {
  /** The broker's responses: the insurer's sign-in page, the result of the sign-in there, and the tokens for the code. */
  signIn?: object;
  /**
   * Replaces the default code in the redirect. The state of the latest request is still added,
   * unless this contains a `state` of its own.
   */
  response?: Record<string, string>;
  token?: object;
  server?: Parameters<typeof serve>[0];
}

/**
 * Stands for the insurer's window. The hook's page writes the link into `location.href`, where the
 * first test reads it.
 */
const insurerPage = { opener: null, location: { href: '' }, close: jest.fn() };

/** Renders the hook with mocked servers. `visit` goes to the insurer and back, and can be called repeatedly. */
function open(authType: HealthIDPurpose, { signIn = { url: 'https://insurer.example/' }, response, token, server }: Answers = {}) {
  // One entry per attempt, in order, so that attempts can be compared with each other and with the
  // matching entry in `redeemed`.
  const asked: URLSearchParams[] = [];
  const redeemed: URLSearchParams[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, options) => {
    const { pathname, searchParams } = new URL(url as string);
    if (pathname === '/connect/auth') {
      asked.push(searchParams);
      return Promise.resolve(Response.json(signIn));
    }
    if (pathname === '/connect/token') {
      redeemed.push(options?.body as URLSearchParams);
      return Promise.resolve(Response.json(token ?? { id_token: 'ada' }));
    }
    // Later keys win in the spread: `{ code: 'c', state: 'old' }` overrides the echoed state and
    // gives a redirect that belongs to another request, while `{ error: 'access_denied' }` keeps
    // the valid state and carries no code.
    const query = new URLSearchParams({ state: asked.at(-1)?.get('state') ?? '', ...(response ?? { code: 'c' }) });
    return Promise.resolve(Response.json({ redirectUrl: `http://localhost/auth/login?${query.toString()}` }));
  });
  // `server` comes last, so a test's answer replaces the default for the same path.
  const requests = serve({ [LOGIN]: [200, session], [LINK]: [200, {}], 'metadata/': [200, { username: 'ada' }], ...server });
  const onSuccess = jest.fn();
  const provider = { id: 'barmer', organizationName: 'Barmer' };
  const { result } = renderHook(() => useGesundheitsIDAuth({ provider, authType, onSuccess }), { wrapper: InSignIn });
  const visit = async () => {
    await act(() => result.current.startAuth());
    // A failure at this point means the user never left for the insurer, so there is no return to
    // play.
    if (result.current.state !== 'failed') {
      await act(() => openLink('kelvo://back'));
    }
    // The hook does not wait for the handling of the return link, so the result has to be polled.
    // A second visit cannot pass on the old `success`, because `startAuth` has set the state to
    // `loading` first.
    await waitFor(() => expect(result.current.state).toMatch(/success|failed/));
    return result.current.state;
  };
  return { visit, asked, redeemed, requests, onSuccess };
}

beforeEach(async () => {
  jest.spyOn(window, 'open').mockReturnValue(insurerPage as unknown as Window);
  setUserChange(() => Promise.resolve());
  await Promise.all([setAccessToken(null), setDeviceKey(null)]);
});

test('signs the user in and links the device on their return from the insurer, with new secrets for each attempt', async () => {
  const { visit, asked, redeemed, requests, onSuccess } = open('login');
  expect(await visit()).toBe('success');
  expect(insurerPage.location.href).toBe('https://insurer.example/');
  expect([getAccessToken(), getDeviceId(), getPreferedProvider()]).toEqual(['a', '17', 'barmer']);
  expect(requests[0]).toMatchObject({ path: LOGIN, body: { token: 'ada', organization_name: 'Barmer', key: getDeviceKey() } });
  expect(onSuccess).toHaveBeenCalledWith({ ...session, metaData: { username: 'ada' }, idToken: 'ada' });

  await visit();
  const [first, second] = asked;
  const verifier = redeemed[0]?.get('code_verifier') ?? '';
  // 64 random bytes are 512 bits, and at 6 bits per character base64url needs 86 characters
  // without padding.
  expect(verifier).toMatch(/^[\w-]{86}$/);
  // The challenge sent at the start must be the hash of the verifier sent with the code in the
  // same attempt, which is why both come from the first one.
  expect(first?.get('code_challenge')).toBe(toBase64Url(sha256(utf8Bytes(verifier))));
  expect(second?.get('state')).not.toBe(first?.get('state'));
});

// The cases follow the course of a sign-in. The first two end before the user leaves, the next
// three on the way back from the insurer, and the last two at our server, after a valid ID token
// was received.
test.each<[string, Answers]>([
  ['an error from the broker', { signIn: { error: 'unknown' } }],
  ['an unsafe link to the insurer', { signIn: { url: 'javascript:alert(1)' } }],
  ['a refusal by the user', { response: { error: 'access_denied' } }],
  ['a redirect from an earlier sign-in', { response: { code: 'c', state: 'old' } }],
  ['a code that was already used', { token: { error: 'invalid_grant' } }],
  ['a health ID without an account', { server: { [LOGIN]: [400, {}] } }],
  ['a response without a complete session', { server: { [LOGIN]: [200, { accessToken: 'a' }] } }],
])('does not sign the user in after %s', async (_, answers) => {
  const { visit, onSuccess } = open('login', answers);
  expect(await visit()).toBe('failed');
  expect([getAccessToken(), getDeviceKey(), onSuccess.mock.calls]).toEqual([null, null, []]);
});

test('fails immediately when the browser blocks the new window', async () => {
  jest.spyOn(window, 'open').mockReturnValue(null);
  expect(await open('login').visit()).toBe('failed');
});

// The default answer for linking has no access token. The existing session must then survive, no
// device key may be stored, and the caller gets the ID token alone.
test('keeps the current session when a health ID is only added to the account', async () => {
  await setAccessToken('mine');
  const { visit, onSuccess } = open('link');
  expect(await visit()).toBe('success');
  expect([getAccessToken(), getDeviceKey()]).toEqual(['mine', null]);
  expect(onSuccess).toHaveBeenCalledWith({ idToken: 'ada' });
});

test('always lists the selected insurer, and recognises frequent insurers by their full name only', () => {
  const [aok, branch, other] = ['AOK', 'AOK Nordküste', 'IKK eifel'].map((organizationName) => ({ organizationName, issuer: '' }));
  // Removes nothing at run time; it only narrows the type, since destructured elements may count
  // as possibly undefined.
  const all = [aok, branch, other].filter((one) => one !== undefined);
  expect(providerSections(all, 'aok')).toEqual({ frequent: [aok], all: [aok, branch] });
  // "EIF" matches only the IKK, in spite of the different case. AOK is listed in both sections
  // solely because it is selected.
  expect(providerSections(all, 'EIF', aok)).toEqual({ frequent: [aok], all: [aok, other] });
  expect(capitalised('IKK eifel und härtsfeld')).toBe('IKK Eifel Und Härtsfeld');
});
