/*
 * Runs the API client against a real server in the same process and checks when a session is
 * renewed, kept or ended. Before each test, a new account is registered and its tokens are stored.
 * The tests then move the shared clock or tell the server through its test controls to expire
 * tokens or fail, and afterwards compare the requests it received. Server and clock are shared by
 * all tests, so they must run one after the other.
 */
import { mkdtempSync } from 'node:fs';
import { createServer as createPlainServer, type IncomingHttpHeaders } from 'node:http';
import { type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { apiConfig } from '@kelvo/app-config/constants';
import { setClock } from '@kelvo/platform/clock';
import { files, temporary } from '@kelvo/platform/files';

import { createServer, type RunningServer } from '../../../../server/src/server';
import { createDevice } from '../../../../server/src/testing/testApp';
import {
  api,
  clearSession,
  confirmEmail,
  connectApi,
  downloadPrivate,
  finishRegistration,
  getAccessToken,
  getRefreshToken,
  getUserMetadata,
  getVideoCaptions,
  refreshTokenApi,
  serverNowMs,
  setAccessToken,
  setRefreshToken,
  setRegisterToken,
  startLogin,
  startRegistration,
} from '.';

/**
 * The tests rely on an access token needing renewal once the clock has moved on by this much.
 */
const HOUR = 3600_000;
const CODE = '246810';
const folder = mkdtempSync(path.join(tmpdir(), 'kelvo-session-'));
/**
 * `resetApp` really clears the session, as the tests of a refused renewal need. The other
 * functions only record their calls.
 */
const app = {
  dispatch: jest.fn(),
  getState: () => ({ accountInfo: {} }),
  tokenRenewed: jest.fn(),
  locked: jest.fn(),
  resetApp: jest.fn(() => clearSession()),
};
let server: RunningServer;
/**
 * Both clocks are derived from this value, so raising it moves server and phone together. It is
 * never set back between tests.
 */
let now = Date.parse('2026-03-10T09:00:00Z');
/** How many milliseconds the phone's clock is ahead of the server's. */
let ahead = 0;

/**
 * Checks the status, so that a control the server doesn't accept fails the test at once instead of
 * leaving the server unchanged.
 */
async function steer(what: string, body: object): Promise<void> {
  const headers = { 'Content-Type': 'application/json' };
  const { status } = await fetch(`${server.url}/test/${what}`, { method: 'POST', body: JSON.stringify(body), headers });
  expect(status).toBe(200);
}

type Received = { path: string; status: number; headers: IncomingHttpHeaders; body: unknown };
/** The requests that the server has received. Waits a little first, because the app doesn't await the sign-out of old tokens. */
async function received(part: string): Promise<Received[]> {
  await new Promise((resolve) => setTimeout(resolve, 50));
  return (await fetch(`${server.url}/test/requests?path=${part}`)).json() as Promise<Received[]>;
}

beforeAll(async () => {
  server = await createServer({
    port: 0,
    dataFolder: folder,
    webRoot: folder,
    testControls: true,
    // A function, so that the server sees later changes of `now`.
    clock: () => now,
    codes: { registration: CODE },
  });
  // The server's URL is known only now that it runs.
  apiConfig.djangoBaseUrl = `${server.url}/api/`;
  // With `now` at 09:00 and `ahead` at two hours, the phone shows 11:00.
  setClock(() => now + ahead);
  connectApi(app);
});
afterAll(() => server.close());

const device = createDevice();
let accounts = 0;
beforeEach(async () => {
  await clearSession();
  // Gives each test its own email address, since the server keeps the earlier accounts.
  accounts += 1;
  const email = `ada${accounts}@example.org`;
  // Lacks the accepted terms and privacy policy, hence the cast below.
  const form = { nickname: 'Ada', email, password: 'Langes-Wort-7', diseases: ['IBS'] };
  await setRegisterToken((await startRegistration(form as Parameters<typeof startRegistration>[0])).data.token);
  // Both steps must wait for the token to be stored, because the next request reads it from there.
  await setRegisterToken((await confirmEmail({ code: CODE })).data.token);
  const { data } = await finishRegistration({ key: device.key });
  await Promise.all([setAccessToken(data.accessToken), setRefreshToken(data.refreshToken), setRegisterToken(null)]);
  // Clears the recorded calls but keeps the implementations, so `resetApp` still clears the
  // session.
  jest.clearAllMocks();
  // Makes the server forget the requests of the registration, so that tests count only their own.
  await fetch(`${server.url}/test/requests`, { method: 'DELETE' });
});

const nickname = async () => (await getUserMetadata()).data.nickname;

test('ten requests with an expired token share one renewal, and the old refresh token is signed out once', async () => {
  const oldRefreshToken = getRefreshToken();
  now += HOUR;
  expect(await Promise.all(Array.from({ length: 10 }, nickname))).toEqual(Array(10).fill('Ada'));
  // `toMatchObject` also compares the length of arrays, so this proves that there was exactly one
  // renewal.
  expect(await received('access-tokens')).toMatchObject([{ status: 200, headers: { 'kelvo-token': oldRefreshToken } }]);
  expect(await received('logout')).toMatchObject([{ body: { tokens: [oldRefreshToken] } }]);
  expect(getRefreshToken()).not.toBe(oldRefreshToken);
});

test('ten requests that are refused with 401 share one renewal, and the app is told the new token once', async () => {
  // The clock stands still here, so the app can't foresee the end of the token and learns of it
  // from the 401.
  await steer('expire', { token: getAccessToken() });
  expect(await Promise.all(Array.from({ length: 10 }, nickname))).toEqual(Array(10).fill('Ada'));
  expect(await received('access-tokens')).toHaveLength(1);
  expect(await received('logout')).toHaveLength(1);
  expect(app.tokenRenewed.mock.calls).toEqual([[getAccessToken()]]);
});

test.each([
  ['before the request', () => (now += HOUR)],
  ['after the request was refused with 401', () => steer('expire', { token: getAccessToken() })],
])('when the server cannot be reached for a renewal (%s), the request fails and the session is kept', async (_, endToken) => {
  const refreshToken = getRefreshToken();
  await endToken();
  await steer('fail', { path: 'access-tokens', status: 0, times: 1 });
  // Each of the two failures is used up by one attempt below, so the request after the loop gets
  // through. Even an answer with status 502 must not count as a refusal.
  await steer('fail', { path: 'access-tokens', status: 502, times: 1 });
  for (let attempt = 0; attempt < 2; attempt += 1) {
    await expect(nickname()).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  }
  expect(getRefreshToken()).toBe(refreshToken);
  expect(app.resetApp).not.toHaveBeenCalled();
  expect(await nickname()).toBe('Ada');
});

test.each([
  ['the log-in page of a hotel’s Wi-Fi', 'text/html; charset=utf-8', '<html><title>Willkommen im Hotel</title></html>'],
  ['a truncated JSON answer', 'application/json', '{"token": "eyJ'],
])('%s counts as a network error and does not end the session', async (_, type, body) => {
  const refreshToken = getRefreshToken();
  // Creates a new `Response` for each call, because a body can be read only once. Its status is
  // 200, so only the content shows that something is wrong.
  const answerAll = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(() => Promise.resolve(new Response(body, { headers: { 'content-type': type } })));
  await expect(nickname()).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  // The first request failed itself, with a valid token. From here on, the renewal before the
  // request gets the false answer.
  now += HOUR;
  await expect(nickname()).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  answerAll.mockRestore();
  expect(getRefreshToken()).toBe(refreshToken);
  expect(await nickname()).toBe('Ada');
});

test('a refused renewal signs the user out only once, even if several requests wait for it', async () => {
  await steer('expire', { token: getRefreshToken() });
  now += HOUR;
  // `Promise.all` would stop waiting at the first rejection, before the other requests could call
  // `resetApp` again.
  const answers = await Promise.allSettled(Array.from({ length: 5 }, nickname));
  expect(answers.map(({ status }) => status)).toEqual(Array(5).fill('rejected'));
  expect(app.resetApp).toHaveBeenCalledTimes(1);
});

test('reports maintenance to the app for every request, even during the sign-in', async () => {
  // One failure for each of the two requests below, which go through different clients.
  await steer('fail', { path: '/api/', status: 451, times: 2 });
  await expect(nickname()).rejects.toMatchObject({ status: 451 });
  await expect(startLogin({ email: 'ada@example.org', password: 'Langes-Wort-7' })).rejects.toMatchObject({ status: 451 });
  expect(app.locked).toHaveBeenCalledTimes(2);
  expect(app.resetApp).not.toHaveBeenCalled();
});

test('a user who signs out during a renewal stays signed out', async () => {
  now += HOUR;
  // Runs after the server has granted the renewal but before the app gets the new tokens, which it
  // must then not store.
  const signOut = refreshTokenApi.interceptors.response.use(async (answer) => {
    await clearSession();
    return answer;
  });
  await expect(nickname()).rejects.toMatchObject({ status: 401 });
  refreshTokenApi.interceptors.response.eject(signOut);
  expect([getAccessToken(), getRefreshToken()]).toEqual([null, null]);
});

test.each([
  ['a year ahead', 400 * 24 * HOUR],
  ['two hours ahead', 2 * HOUR],
  ['a year behind', -400 * 24 * HOUR],
])('a phone whose clock is %s stays signed in, and renews its session no more often than others', async (_, difference) => {
  ahead = difference;
  now += HOUR;
  await setAccessToken((await refreshTokenApi.post<{ token: string }>('/v4/auth/access-tokens/')).data.token); // as each app start does
  // Removes the renewal above from the count.
  await fetch(`${server.url}/test/requests`, { method: 'DELETE' });
  expect([await nickname(), await nickname()]).toEqual(['Ada', 'Ada']);
  // Measured by a phone clock that is 400 days ahead, the new token would seem long expired and
  // each request would renew it.
  expect(await received('access-tokens')).toHaveLength(0);
  expect(serverNowMs()).toBeLessThanOrEqual(now); // a later time in "changed since" would make the app miss changes
  now += HOUR;
  expect([await nickname(), await nickname()]).toEqual(['Ada', 'Ada']);
  expect(await received('access-tokens')).toHaveLength(1);
  ahead = 0; // the user has corrected the phone's clock
  expect(await nickname()).toBe('Ada');
});

test('renews the session to download a private file, and leaves no file when the server refuses the download', async () => {
  await steer('expire', { token: getAccessToken() });
  const path = await downloadPrivate('v2/questionnaires/IBS-main/report/csv/');
  // The dot matches no line break, so the file must consist of a single line, the column titles:
  // this user has no answers yet.
  expect(await files.read(path, 'utf8')).toMatch(/^Fragebogen;.*\r\n$/);
  // Must be gone before the folder is listed below, where any file would count as a leftover of
  // the refused download.
  await files.unlink(path);
  await expect(downloadPrivate('v2/questionnaires/IBS-main/report/pdf/')).rejects.toMatchObject({ status: 404 });
  expect([await files.list(temporary), await received('access-tokens')]).toMatchObject([[], [{ status: 200 }]]);
});

test('sends no session token to URLs outside the API', async () => {
  const seen: IncomingHttpHeaders[] = [];
  const foreign = createPlainServer((request, answer) => {
    seen.push(request.headers);
    answer.end('[]');
  });
  await new Promise<void>((resolve) => {
    foreign.listen(0, resolve);
  });
  const { port } = foreign.address() as AddressInfo;
  await getVideoCaptions(`http://localhost:${port}/captions.json`);
  // Has the path of the API but another host. The request may fail, as only the headers that
  // arrive matter.
  await api.get(`//localhost:${port}/api/`, { baseURL: undefined }).catch(() => undefined);
  // The reverse case: the host of the API, but a path outside it.
  await getVideoCaptions(`${server.url}/elsewhere/`).catch(() => undefined);
  foreign.close();
  // `close` only stops new connections; ones kept alive could hold the server open.
  foreign.closeAllConnections();
  const headers = [...seen, ...(await received('elsewhere')).map((request) => request.headers)];
  // Without this, the check below would also pass if no request had arrived.
  expect(headers.length).toBeGreaterThan(1);
  expect(JSON.stringify(headers)).not.toMatch(/access-token|eyJ/);
});
