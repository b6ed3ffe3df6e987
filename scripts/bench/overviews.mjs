// A month of heartburn and reflux with its symptom scores, which is read again after each change: 93 readings of the journal.
// Wanted: under 16 ms with 50,000 entries, so that it fits in a frame.
import path from 'node:path';

import { chromium as playwright } from '@playwright/test';
import { build } from 'esbuild';

import { chromium } from '../chromium.mjs';

const bundled = await build({
  entryPoints: [path.join(import.meta.dirname, 'overviews/page.ts')],
  bundle: true,
  write: false,
  format: 'iife',
  target: 'es2022',
  logLevel: 'error',
  jsx: 'automatic',
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
  define: { __DEV__: 'false', 'process.env': '{}', 'process.env.NODE_ENV': '"production"' },
});

const browser = await playwright.launch({ executablePath: chromium() });
try {
  const page = await browser.newPage();
  await page.route('http://localhost/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html><title>bench</title>' }),
  );
  await page.goto('http://localhost/');
  await page.addScriptTag({ content: bundled.outputFiles[0].text });
  const times = await page.evaluate(() => globalThis.measure());
  const [first] = times;
  const median = times.sort((a, b) => a - b)[times.length >> 1];
  console.log(`a month with its scores: ${median.toFixed(1)} ms, the first ${first.toFixed(1)} ms (at most 16)`);
} finally {
  await browser.close();
}
