// Builds the app and opens it in a browser, with a backend of its own.
import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';

import { chromium as playwright } from '@playwright/test';

import { chromium } from '../../chromium.js';

const root = path.resolve(import.meta.dirname, '../../..');

export async function withApp(measure) {
  execFileSync(process.execPath, ['scripts/build.mjs'], { cwd: root, stdio: 'inherit' });
  const backend = spawn(path.join(root, 'node_modules/.bin/tsx'), ['e2e/startBackend.mts'], {
    cwd: root,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  try {
    const [line] = await once(backend.stdout, 'data');
    const browser = await playwright.launch({ executablePath: chromium() });
    const page = await browser.newPage({
      baseURL: String(line).trim(),
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      locale: 'de-DE',
      serviceWorkers: 'block',
    });
    await measure(page);
    await browser.close();
  } finally {
    backend.kill();
  }
}
