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

const HOUR = 3600_000;
const CODE = '246810';
const folder = mkdtempSync(path.join(tmpdir(), 'kelvo-session-'));
const app = {
  dispatch: jest.fn(),
  getState: () => ({ accountInfo: {} }),
  tokenRenewed: jest.fn(),
  locked: jest.fn(),
  resetApp: jest.fn(() => clearSession()),
};
let server: RunningServer;
let now = Date.parse('2026-03-10T09:00:00Z');
/** How far the phone's clock is ahead of the server's. */
let ahead = 0;

async function steer(what: string, body: object): Promise<void> {
  const headers = { 'Content-Type': 'application/json' };
  const { status } = await fetch(`${server.url}/test/${what}`, { method: 'POST', body: JSON.stringify(body), headers });
  expect(status).toBe(200);
}

type Received = { path: string; status: number; headers: IncomingHttpHeaders; body: unknown };
/** Sign-outs of old tokens are not waited for. */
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
    clock: () => now,
    codes: { registration: CODE },
  });
  apiConfig.djangoBaseUrl = `${server.url}/api/`;
  setClock(() => now + ahead);
  connectApi(app);
});
afterAll(() => server.close());

const device = createDevice();
let accounts = 0;
beforeEach(async () => {
  await clearSession();
  accounts += 1;
  const email = `ada${accounts}@example.org`;
  const form = { nickname: 'Ada', email, password: 'Langes-Wort-7', diseases: ['IBS'] };
  await setRegisterToken((await startRegistration(form as Parameters<typeof startRegistration>[0])).data.token);
  await setRegisterToken((await confirmEmail({ code: CODE })).data.token);
  const { data } = await finishRegistration({ key: device.key });
  await Promise.all([setAccessToken(data.accessToken), setRefreshToken(data.refreshToken), setRegisterToken(null)]);
  jest.clearAllMocks();
  await fetch(`${server.url}/test/requests`, { method: 'DELETE' });
});

const nickname = async () => (await getUserMetadata()).data.nickname;

test('ten requests with an expired token share one renewal, and the old refresh token is signed out once', async () => {
  const oldRefreshToken = getRefreshToken();
  now += HOUR;
  expect(await Promise.all(Array.from({ length: 10 }, nickname))).toEqual(Array(10).fill('Ada'));
  expect(await received('access-tokens')).toMatchObject([{ status: 200, headers: { 'kelvo-token': oldRefreshToken } }]);
  expect(await received('logout')).toMatchObject([{ body: { tokens: [oldRefreshToken] } }]);
  expect(getRefreshToken()).not.toBe(oldRefreshToken);
});

test('ten requests that the server refuses do the same', async () => {
  await steer('expire', { token: getAccessToken() });
  expect(await Promise.all(Array.from({ length: 10 }, nickname))).toEqual(Array(10).fill('Ada'));
  expect(await received('access-tokens')).toHaveLength(1);
  expect(await received('logout')).toHaveLength(1);
  expect(app.tokenRenewed.mock.calls).toEqual([[getAccessToken()]]);
});

test.each([
  ['before the request', () => (now += HOUR)],
  ['after a refusal', () => steer('expire', { token: getAccessToken() })],
])('a renewal that finds no server (%s) fails the request and keeps the session', async (_, endToken) => {
  const refreshToken = getRefreshToken();
  await endToken();
  await steer('fail', { path: 'access-tokens', status: 0, times: 1 });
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
  ['half an answer', 'application/json', '{"token": "eyJ'],
])('%s is no answer, and takes nobody’s session', async (_, type, body) => {
  const refreshToken = getRefreshToken();
  const answerAll = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(() => Promise.resolve(new Response(body, { headers: { 'content-type': type } })));
  await expect(nickname()).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  now += HOUR;
  await expect(nickname()).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  answerAll.mockRestore();
  expect(getRefreshToken()).toBe(refreshToken);
  expect(await nickname()).toBe('Ada');
});

test('a refused renewal signs the user out, once', async () => {
  await steer('expire', { token: getRefreshToken() });
  now += HOUR;
  const answers = await Promise.allSettled(Array.from({ length: 5 }, nickname));
  expect(answers.map(({ status }) => status)).toEqual(Array(5).fill('rejected'));
  expect(app.resetApp).toHaveBeenCalledTimes(1);
});

test('maintenance is told to the app whatever was asked, also before anybody has signed in', async () => {
  await steer('fail', { path: '/api/', status: 451, times: 2 });
  await expect(nickname()).rejects.toMatchObject({ status: 451 });
  await expect(startLogin({ email: 'ada@example.org', password: 'Langes-Wort-7' })).rejects.toMatchObject({ status: 451 });
  expect(app.locked).toHaveBeenCalledTimes(2);
  expect(app.resetApp).not.toHaveBeenCalled();
});

test('who signs out while the token is renewed stays signed out', async () => {
  now += HOUR;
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
  await setAccessToken((await refreshTokenApi.post<{ token: string }>('/v4/auth/access-tokens/')).data.token); // as each start does
  await fetch(`${server.url}/test/requests`, { method: 'DELETE' });
  expect([await nickname(), await nickname()]).toEqual(['Ada', 'Ada']);
  expect(await received('access-tokens')).toHaveLength(0);
  expect(serverNowMs()).toBeLessThanOrEqual(now); // else it would miss what changes there until then
  now += HOUR;
  expect([await nickname(), await nickname()]).toEqual(['Ada', 'Ada']);
  expect(await received('access-tokens')).toHaveLength(1);
  ahead = 0; // put right meanwhile
  expect(await nickname()).toBe('Ada');
});

test('a private file arrives although its token was refused; what the server refuses leaves none', async () => {
  await steer('expire', { token: getAccessToken() });
  const path = await downloadPrivate('v2/questionnaires/IBS-main/report/csv/');
  expect(await files.read(path, 'utf8')).toMatch(/^Fragebogen;.*\r\n$/);
  await files.unlink(path);
  await expect(downloadPrivate('v2/questionnaires/IBS-main/report/pdf/')).rejects.toMatchObject({ status: 404 });
  expect([await files.list(temporary), await received('access-tokens')]).toMatchObject([[], [{ status: 200 }]]);
});

test('no foreign address gets the session', async () => {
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
  await api.get(`//localhost:${port}/api/`, { baseURL: undefined }).catch(() => undefined);
  await getVideoCaptions(`${server.url}/elsewhere/`).catch(() => undefined);
  foreign.close();
  foreign.closeAllConnections();
  const headers = [...seen, ...(await received('elsewhere')).map((request) => request.headers)];
  expect(headers.length).toBeGreaterThan(1);
  expect(JSON.stringify(headers)).not.toMatch(/access-token|eyJ/);
});
