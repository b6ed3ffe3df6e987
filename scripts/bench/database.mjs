// Compares the app's database with Dexie and LokiJS, in a real browser with 50,000 journal entries and 6,000 foods. Dexie reads from the
// disk each time; LokiJS works in memory, as the app's database does. Only the app's database encrypts what it writes.
// Targets: opening takes less than 1500 ms, reading a journal day less than 1 ms, and a save blocks the script thread for less than 5 ms.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { chromium } from '@playwright/test';
import { chromium as findChromium } from '../chromium.js';
import { bundle, openPage } from './browser/measure.mjs';

const script = await bundle(path.join(import.meta.dirname, 'database/page.ts'));

const profile = mkdtempSync(path.join(tmpdir(), 'kelvo-bench-'));
const browser = await chromium.launchPersistentContext(profile, { executablePath: findChromium() });
try {
  /** A new page each time, so that nothing is in memory yet. */
  async function run(step, name) {
    const page = await openPage(browser, script);
    const result = await page.evaluate(([what, which]) => (which ? globalThis.bench[what](which) : globalThis.bench[what]), [step, name]);
    await page.close();
    return result;
  }

  const rows = {};
  const answers = new Set();
  for (const name of await run('names')) {
    const start = performance.now();
    await run('fill', name);
    const filled = performance.now() - start;
    const { times, found } = await run('measure', name);
    answers.add(found.join());
    for (const [what, time] of Object.entries({ 'fill, with the page': filled, ...times })) {
      (rows[what] ??= {})[`${name}, ms`] = Number(time.toFixed(1));
    }
  }
  console.table(rows);
  if (answers.size > 1) {
    console.error('They did not find the same:', ...answers);
    process.exitCode = 1;
  }
} finally {
  await browser.close();
  rmSync(profile, { recursive: true, force: true });
}
