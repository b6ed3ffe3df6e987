// Downloads a data export of 600 MB, as after years of photos, and saves it. Measures the memory of the page's process (Linux only).
// Target: never more than 500 MB, because the browser of a phone ends a page that needs much more.
import { createCipheriv, createHash } from 'node:crypto';
import { once } from 'node:events';
import { createReadStream, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { Readable } from 'node:stream';
import { pipeline } from 'node:stream/promises';

import { chromium as playwright } from '@playwright/test';

import { chromium } from '../chromium.js';
import { bundle } from './browser/measure.mjs';

const SIZE = 600_000_000;
const CHUNK = 1_000_000;

/** Encrypted zeros: like photos, they can't be compressed. No two chunks are the same, so a misplaced one would be noticed. */
function* archive() {
  const cipher = createCipheriv('aes-128-ctr', Buffer.alloc(16), Buffer.alloc(16));
  const zeros = Buffer.alloc(CHUNK);
  for (let sent = 0; sent < SIZE; sent += CHUNK) {
    yield cipher.update(zeros);
  }
}

async function hashOf(content) {
  const hash = createHash('sha256');
  await pipeline(content, hash);
  return hash.digest('hex');
}

const server = createServer((request, response) => {
  if (request.url === '/archive') {
    response.writeHead(200, { 'Content-Type': 'application/zip', 'Content-Length': SIZE });
    Readable.from(archive()).pipe(response);
  } else {
    response.writeHead(200, { 'Content-Type': 'text/html' }).end('<!doctype html><title>bench</title>');
  }
}).listen(0, '127.0.0.1');
await once(server, 'listening');

const profile = mkdtempSync(path.join(tmpdir(), 'kelvo-bench-'));
const browser = await playwright.launchPersistentContext(profile, { executablePath: chromium() });
try {
  const [page] = browser.pages();
  await page.goto(`http://127.0.0.1:${server.address().port}/`);
  await page.addScriptTag({ content: await bundle(path.join(import.meta.dirname, 'export/page.ts')) });

  const devtools = await browser.browser().newBrowserCDPSession();
  const { processInfo } = await devtools.send('SystemInfo.getProcessInfo');
  const pageProcess = `/proc/${processInfo.find(({ type }) => type === 'renderer').id}`;
  const memory = (field) => {
    const [, kilobytes] = readFileSync(`${pageProcess}/status`, 'utf8').match(new RegExp(`${field}:\\s+(\\d+)`));
    return `${Math.round(kilobytes / 1000)} MB`;
  };
  /** Prints the most memory that the page's process had at any moment of the work. */
  async function measure(name, work) {
    writeFileSync(`${pageProcess}/clear_refs`, '5'); // resets VmHWM, the highest value of VmRSS
    const start = performance.now();
    const result = await work();
    console.log(`${name}: at most ${memory('VmHWM')} (wanted: 500), ${Math.round((performance.now() - start) / 1000)} s`);
    return result;
  }

  console.log(`before: ${memory('VmRSS')}`);
  await measure('download', () => page.evaluate(() => globalThis.bench.download()));
  const file = await measure('save', async () => {
    const download = page.waitForEvent('download', { timeout: 0 });
    await page.evaluate(() => globalThis.bench.save());
    return (await download).path();
  });
  await page.requestGC();
  console.log(`after: ${memory('VmRSS')}`);
  if ((await hashOf(createReadStream(file))) !== (await hashOf(archive()))) {
    console.error('The saved file differs from the archive.');
    process.exitCode = 1;
  }
} finally {
  await browser.close();
  server.close();
  rmSync(profile, { recursive: true, force: true });
}
