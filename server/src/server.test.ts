import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type IncomingMessage, request } from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { createServer, type RunningServer } from './server';

const script = `entry-${'0af3'.repeat(8)}.js`;
let folder: string;
let server: RunningServer;

beforeAll(async () => {
  folder = mkdtempSync(path.join(tmpdir(), 'kelvo-server-'));
  const webRoot = path.join(folder, 'dist');
  mkdirSync(webRoot);
  writeFileSync(path.join(webRoot, 'index.html'), '<title>Kelvo</title>');
  writeFileSync(path.join(webRoot, 'sw.js'), '1');
  writeFileSync(path.join(webRoot, script), 'let a;'.repeat(1000));
  writeFileSync(path.join(folder, 'secret.txt'), 'secret');
  server = await createServer({ dataFolder: folder, webRoot, port: 0, testControls: true });
});
afterAll(async () => {
  await server.close();
  rmSync(folder, { recursive: true });
});

const get = (address: string, headers: Record<string, string> = {}) => fetch(server.url + address, { headers });
const steer = (address: string, body: object) => fetch(`${server.url}/test/${address}`, { method: 'POST', body: JSON.stringify(body) });
const api = (address: string) => get(`/api/v4/auth/${address}`);

test('browsers check the page for a new version each time, and cache its hashed files for good', async () => {
  const page = await get('/journal/today');
  expect(await page.text()).toBe('<title>Kelvo</title>');
  expect(page.headers.get('Cache-Control')).toBe('no-cache');
  expect(page.headers.get('Content-Security-Policy')).toContain("script-src 'self' 'wasm-unsafe-eval';");
  const framedBy = async (address: string) =>
    (await get(address)).headers.get('Content-Security-Policy')?.match(/frame-ancestors (.*)/)?.[1];
  const frames = await Promise.all(['/', '/de/webview/terms-of-use/', '/api/v3/programmes/articles/1/chapters/1/'].map(framedBy));
  expect(frames).toEqual(["'none'", "'self'", "'self'"]);

  expect((await get('/sw.js')).headers.get('Cache-Control')).toBe('no-cache');
  const code = await get(`/${script}`, { 'Accept-Encoding': 'gzip' });
  expect(code.headers.get('Cache-Control')).toContain('immutable');
  expect(code.headers.get('Content-Encoding')).toBe('gzip');
  expect(await code.text()).toHaveLength(6000);

  expect((await get('/old-entry.js')).status).toBe(404);
  expect(await (await get('/..%2fsecret.txt')).text()).not.toContain('secret');
});

test('responses of the API and the inbox are never cached, refusals included', async () => {
  for (const address of ['/api/v4/auth/generate-204/', '/api/v4/auth/metadata/', '/inbox', '/inbox/messages.json']) {
    expect([address, (await get(address)).headers.get('Cache-Control')]).toEqual([address, 'no-store']);
  }
});

test('the API accepts a double slash, and allows cross-origin requests from localhost only', async () => {
  expect((await get('/api//v4/auth/generate-204/')).status).toBe(204);

  const log = jest.spyOn(console, 'warn').mockImplementation();
  expect(await (await get('/api/v4/nothing/?search=blood')).json()).toEqual({ detail: 'Not found' });
  await get(`/api/v4/${'x'.repeat(10_000)}/`);
  expect(log.mock.calls).toEqual([['404 GET /api/v4/nothing/'], [expect.stringMatching(/^404 GET \/api\/v4\/x{1,200}$/)]]);
  log.mockRestore();

  const allowed = async (origin: string) => (await get('/api/status', { Origin: origin })).headers.get('Access-Control-Allow-Origin');
  expect(await allowed('http://localhost:8081')).toBe('http://localhost:8081');
  expect(await allowed('http://localhost.example.org')).toBeNull();
});

test('the test controls set the clock, cause failures and outages, and list the received requests', async () => {
  await steer('fail', { path: 'generate-204', status: 401, times: 2 });
  expect([(await api('generate-204/')).status, (await api('generate-204/')).status, (await api('generate-204/')).status]).toEqual([
    401, 401, 204,
  ]);

  await steer('down', { down: true });
  await expect(api('generate-204/')).rejects.toThrow('fetch failed');
  await steer('down', { down: false });
  expect((await api('generate-204/')).status).toBe(204);

  await fetch(`${server.url}/api/v4/auth/reset/start/`, {
    method: 'POST',
    body: '{"email":"mia@kelvo.example"}',
    headers: { 'Content-Type': 'application/json' },
  });
  const received = await (await get('/test/requests?path=reset')).json();
  expect(received).toMatchObject([
    { method: 'POST', path: '/api/v4/auth/reset/start/', body: { email: 'mia@kelvo.example' }, status: 200 },
  ]);

  const sent = async () => {
    const messages = (await (await get('/inbox/messages.json?to=mia@kelvo.example')).json()) as { sent: string }[];
    return Date.parse(messages[0]?.sent ?? '');
  };
  const before = await sent();
  await steer('clock', { advance: 86400_000 });
  await fetch(`${server.url}/api/v4/auth/reset/start/`, { method: 'POST', body: '{"email":"mia@kelvo.example"}' });
  expect((await sent()) - before).toBeGreaterThanOrEqual(86400_000);
});

test('the test controls are off by default, and stored data survive a restart', async () => {
  const { url, close } = await createServer({ dataFolder: path.join(folder, 'other'), webRoot: folder, port: 0 });
  expect((await fetch(`${url}/test/down`, { method: 'POST', body: '{}' })).status).toBe(404);
  await fetch(`${url}/api/v4/auth/reset/start/`, { method: 'POST', body: '{"email":"mia@kelvo.example"}' });
  await close();

  const again = await createServer({ dataFolder: path.join(folder, 'other'), webRoot: folder, port: 0 });
  expect(await (await fetch(`${again.url}/inbox/messages.json`)).json()).toMatchObject([{ to: 'mia@kelvo.example' }]);
  await again.close();
});

test('the inbox escapes special characters in addresses and in the query', async () => {
  const form = { nickname: 'x', email: "a'&b@example.org", password: 'Langes-Wort-7' };
  await fetch(`${server.url}/api/v4/auth/registration/start/`, {
    method: 'POST',
    body: JSON.stringify(form),
  });
  const page = await (await get('/inbox', { 'Accept-Language': 'en-GB' })).text();
  expect(page).toContain('To a&#39;&amp;b@example.org');
  expect(await (await get('/inbox?to=%3Cscript%3E')).text()).not.toContain('<script>');
});

test('the inbox and the support chat open only under local host names and IP addresses, so that no website can read them', async () => {
  const statusAt = async (host: string, address: string, others = {}) => {
    const options = { headers: { Host: host, ...others } };
    const [answer] = (await once(request(server.url + address, options).end(), 'response')) as [IncomingMessage];
    return answer.resume().statusCode;
  };
  for (const address of ['/inbox', '/inbox/messages.json', '/support']) {
    for (const host of ['localhost:4000', '192.168.1.20:4000', '[fe80::1]:4000', 'ada-laptop.local']) {
      expect([host, await statusAt(host, address)]).toEqual([host, 200]);
    }
    expect(await statusAt('inbox.example.com:4000', address)).toBe(403);
    expect(await statusAt('localhost:4000', address, { 'X-Forwarded-Proto': 'https' })).toBe(403);
  }
});
