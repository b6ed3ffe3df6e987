import { createServer, type Server } from 'node:http';
import { type AddressInfo } from 'node:net';

import { files } from '@kelvo/platform/files';

import { cachedImage, getCachedImagePathFromUri } from './imageCache';

let server: Server;
let base: string;
const requests: string[] = [];

beforeAll(async () => {
  server = createServer((request, response) => {
    requests.push(request.url ?? '');
    if (request.url === '/broken.png') {
      response.writeHead(200, { 'content-length': 100 });
      response.write('half');
      setTimeout(() => response.destroy(), 20);
      return;
    }
    response.statusCode = request.url === '/soup.png' ? 200 : 404;
    response.end('picture');
  });
  await new Promise<void>((resolve) => {
    server.listen(0, '127.0.0.1', resolve);
  });
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.close();
  server.closeAllConnections();
});

test('downloads a picture only once, however often it is requested', async () => {
  const uri = `${base}/soup.png`;
  const path = getCachedImagePathFromUri(uri);
  expect(await Promise.all([cachedImage(uri), cachedImage(uri)])).toEqual([path, path]);
  expect(await cachedImage(uri)).toBe(path);
  expect(requests.filter((url) => url === '/soup.png')).toHaveLength(1);
  expect(await files.read(path, 'utf8')).toBe('picture');
});

test.each(['/missing.png', '/broken.png'])('returns the URL and caches nothing when the download of %s fails', async (name) => {
  const uri = `${base}${name}`;
  expect(await cachedImage(uri)).toBe(uri);
  expect(await files.exists(getCachedImagePathFromUri(uri))).toBe(false);
});

test('returns anything but a web address unchanged', async () => {
  expect(await cachedImage('iCNSoup')).toBe('iCNSoup');
});
