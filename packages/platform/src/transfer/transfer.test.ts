/*
 * Runs downloads and uploads against a real HTTP server on this machine, which answers each path
 * with one kind of success or failure. The tests then read the files back to see what was stored.
 * The test of interrupted downloads also counts the pieces in the IndexedDB database, because a
 * failed download must leave the old file and no remains. The server and the stored files are
 * shared, so the order of the tests matters.
 */
import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { type AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';

import { openDB } from 'idb';

import { documents, files, temporary } from '../files';
import { downloadToFile, isWebPage, uploadFile } from './index';

/** Long enough to be stored in several steps. */
const diary = Buffer.from('Heute Bauchweh. '.repeat(300_000));
/**
 * The open response of `/unfinished`. It is set when the request arrives, so a test may use it
 * only after the download has begun.
 */
let unfinished: ServerResponse;

const answers: Record<string, (request: IncomingMessage, answer: ServerResponse) => void> = {
  '/report': (request, answer) => answer.end(`report for ${String(request.headers['access-token'])}`),
  '/compressed': (_request, answer) => answer.writeHead(200, { 'content-encoding': 'gzip' }).end(gzipSync('long text '.repeat(100))),
  '/hotel': (_request, answer) => answer.writeHead(200, { 'content-type': 'text/html' }).end('<!doctype html><h1>Willkommen im Hotel</h1>'),
  '/empty': (_request, answer) => answer.end(),
  '/missing': (_request, answer) => answer.writeHead(404).end('not here'),
  '/broken': (_request, answer) => {
    // Announces 1000 bytes, sends 18, and breaks the connection once these are written.
    answer.writeHead(200, { 'content-length': 1000 }).write('only the beginning', () => answer.destroy());
  },
  '/long': (_request, answer) => answer.end(diary),
  '/unfinished': (_request, answer) => {
    // Announces three diaries but sends one. Even after a second one the response is incomplete,
    // so it can't end successfully.
    unfinished = answer.writeHead(200, { 'content-length': 3 * diary.length });
    answer.write(diary);
  },
  '/upload': (request, answer) => {
    const parts: Buffer[] = [];
    request.on('data', (part: Buffer) => parts.push(part));
    // Sends back the method and the received bytes as hex. The status 413 shows that an upload
    // resolves for an error status, too.
    request.on('end', () => answer.writeHead(413).end(`${request.method} ${Buffer.concat(parts).toString('hex')}`));
  },
};
const server = createServer((request, answer) => {
  answers[request.url ?? '']?.(request, answer);
});
let base: string;

beforeAll(async () => {
  await new Promise<void>((resolve) => {
    // Port 0 lets the system choose a free port, which is known only once the server listens.
    server.listen(0, resolve);
  });
  base = `http://localhost:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  // Connections that are still open would otherwise delay the end of the server.
  server.closeAllConnections();
  server.close();
});

const toFile = `${documents}/report.txt`;

test('saves successful downloads, but no error responses, login pages, empty or interrupted downloads', async () => {
  await expect(downloadToFile({ url: `${base}/report`, toFile, headers: { 'Access-Token': 'me' } })).resolves.toMatchObject({
    statusCode: 200,
  });
  await expect(files.read(toFile, 'utf8')).resolves.toBe('report for me');

  // Reading the body fails here, before `checkLength` is reached.
  await expect(downloadToFile({ url: `${base}/broken`, toFile })).rejects.toThrow('terminated');
  await expect(files.read(toFile, 'utf8')).resolves.toBe('report for me');

  await expect(downloadToFile({ url: `${base}/hotel`, toFile })).rejects.toThrow('page');
  await expect(files.read(toFile, 'utf8')).resolves.toBe('report for me');

  await expect(downloadToFile({ url: `${base}/empty`, toFile })).rejects.toThrow('empty');
  await expect(files.read(toFile, 'utf8')).resolves.toBe('report for me');

  // `fetch` unpacks the response, so the file holds 10 × 100 = 1000 characters. `checkLength`
  // skips compressed responses, because their announced length counts the packed bytes.
  await downloadToFile({ url: `${base}/compressed`, toFile });
  await expect(files.read(toFile, 'utf8')).resolves.toHaveLength(1000);

  await expect(downloadToFile({ url: `${base}/missing`, toFile })).resolves.toMatchObject({ statusCode: 404 });
  await expect(files.read(toFile, 'utf8')).resolves.toHaveLength(1000);
});

test.each([documents, temporary])('saves a long download to %s as it was sent', async (folder) => {
  await downloadToFile({ url: `${base}/long`, toFile: `${folder}/diary` });
  expect(diary.equals(await files.readBytes(`${folder}/diary`))).toBe(true);
  await files.unlink(`${folder}/diary`);
  // No partial file may remain. This has to run before the next test, which leaves `archive` in
  // the same folder.
  expect(await files.list(temporary)).toEqual([]);
});

test.each<[string, string, (abort: () => void) => unknown]>([
  ['the connection breaks off', 'terminated', () => unfinished.destroy()],
  ['the user leaves', 'aborted', (abort) => abort()],
  [
    'the device is full',
    'No space left',
    () => {
      // Only the next `put` fails. The bytes written afterwards give the download something more
      // to store.
      jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementationOnce(() => {
        throw new DOMException('No space left', 'QuotaExceededError');
      });
      unfinished.write(diary);
    },
  ],
])('when %s in the middle of a long download, ends it, keeps the old file and leaves nothing else', async (_, reason, disturb) => {
  const archive = `${temporary}/archive`;
  await files.write(archive, 'old');
  const disk = await openDB('kelvo.files');
  // Files of earlier tests and the old archive may have pieces here, so the test compares with
  // this count instead of zero.
  const before = await disk.count('pieces');
  const leaving = new AbortController();
  const download = downloadToFile({ url: `${base}/unfinished`, toFile: archive, signal: leaving.signal });
  // Waits until the first piece is stored, so that the disturbance comes in the middle of the
  // download.
  while ((await disk.count('pieces')) === before) {
    await wait(10);
  }
  // The raw pieces on disk must not contain readable text of the diary.
  expect(Buffer.concat((await disk.getAll('pieces')) as Uint8Array[]).includes('Bauchweh')).toBe(false);

  // Listens before the disturbance, because `once` would miss a `close` that has already happened.
  const ended = once(unfinished, 'close');
  disturb(() => leaving.abort());
  await expect(download).rejects.toHaveProperty('message', expect.stringContaining(reason));
  // The server must see the connection close. When the device is full, this happens only because
  // the download cancels its reader.
  await ended;
  jest.restoreAllMocks();
  // The one file left in the folder is the archive itself.
  expect([await files.read(archive, 'utf8'), (await files.list(temporary)).length, await disk.count('pieces')]).toEqual(['old', 1, before]);
  disk.close();
});

test('uploads a file unchanged, and the browser caches neither uploads nor downloads', async () => {
  // The spy only records the calls; the requests still reach the server.
  const request = jest.spyOn(globalThis, 'fetch');
  // The byte 255 never occurs in UTF-8, so treating the file as text would change it.
  await files.write(toFile, new Uint8Array([0, 255, 10]));
  await expect(uploadFile({ url: `${base}/upload`, method: 'PUT', file: toFile })).resolves.toEqual({
    statusCode: 413,
    body: 'PUT 00ff0a',
  });
  await downloadToFile({ url: `${base}/report`, toFile });
  expect(request.mock.calls.map(([, settings]) => settings?.cache)).toEqual(['no-store', 'no-store']);
});

test.each([
  ['text/html; charset=utf-8', ' <!DOCTYPE html><title>Willkommen im Hotel</title>', true],
  ['text/html', '<html lang="de">', true],
  ['text/html; charset=utf-8', '', false], // some servers send this type with an empty response
  ['text/html', 'ok', false],
  ['application/json', '"<html>"', false],
  [null, '<html>', false],
])('a response of the type %s with the text "%s" is a web page: %s', (type, text, isPage) => {
  // Checks each text both as a string and as bytes, since `isWebPage` decodes only the latter.
  expect([text, new TextEncoder().encode(text).buffer].map((body) => isWebPage(type, body))).toEqual([isPage, isPage]);
});
