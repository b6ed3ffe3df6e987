// How much script a first visit loads before the launch screen shows, and how long that takes on this machine.
import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

import { chromium as playwright } from '@playwright/test';

import { chromium } from '../chromium.mjs';

const root = path.resolve(import.meta.dirname, '../..');
execFileSync(process.execPath, ['scripts/build.mjs'], { cwd: root, stdio: 'inherit' });
const backend = spawn(path.join(root, 'node_modules/.bin/tsx'), ['e2e/startBackend.mts'], {
  cwd: root,
  stdio: ['ignore', 'pipe', 'inherit'],
});
try {
  const [line] = await once(backend.stdout, 'data');

  const browser = await playwright.launch({ executablePath: chromium() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  const sizes = [];
  page.on('response', (response) => {
    if (response.request().resourceType() === 'script') {
      sizes.push(
        response.body().then(
          (body) => gzipSync(body).length,
          () => 0,
        ),
      );
    }
  });
  const started = performance.now();
  // The launch screen's first deed is to look for the server.
  await Promise.all([page.waitForRequest(/generate-204/), page.goto(String(line).trim(), { waitUntil: 'commit' })]);
  const shown = performance.now() - started;
  const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  console.log(`compressed script before the launch screen: ${Math.round(total / 1024)} kB (at most 700)`);
  console.log(`launch screen after: ${Math.round(shown)} ms`);
  await browser.close();
} finally {
  backend.kill();
}
