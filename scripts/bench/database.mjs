// The database with 50,000 journal entries and 6,000 foods, in a real browser, next to Dexie with the same work.
// Wanted: open under 1500 ms, a journal day under 1 ms, the script thread busy with a save for less than 5 ms.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { chromium } from '@playwright/test';
import { build } from 'esbuild';
import { chromium as findChromium } from '../chromium.mjs';

const entry = path.join(import.meta.dirname, 'database.page.ts');
const bundled = await build({ entryPoints: [entry], bundle: true, write: false, format: 'iife', target: 'es2022', logLevel: 'error' });
const script = bundled.outputFiles[0].text;

const profile = mkdtempSync(path.join(tmpdir(), 'kelvo-bench-'));
const browser = await chromium.launchPersistentContext(profile, { executablePath: findChromium() });
try {
  await browser.route('http://localhost/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html><title>bench</title>' }),
  );

  /** A new page each time, so that nothing is in memory yet. */
  async function run(kind, step) {
    const page = await browser.newPage();
    await page.goto('http://localhost/');
    await page.addScriptTag({ content: script });
    const result = await page.evaluate(([which, what]) => globalThis.bench[which][what](), [kind, step]);
    await page.close();
    return result;
  }

  const figures = {};
  for (const kind of ['ours', 'dexie']) {
    const start = performance.now();
    await run(kind, 'fill');
    figures[kind] = { 'fill, with the page': performance.now() - start, ...(await run(kind, 'measure')) };
  }
  const rows = Object.entries(figures.ours).map(([what, time]) => [
    what,
    { 'ours, ms': Number(time.toFixed(1)), 'Dexie, ms': what in figures.dexie ? Number(figures.dexie[what].toFixed(1)) : '–' },
  ]);
  console.table(Object.fromEntries(rows));
} finally {
  await browser.close();
  rmSync(profile, { recursive: true, force: true });
}
