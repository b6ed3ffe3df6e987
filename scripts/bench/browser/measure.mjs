import { chromium as playwright } from '@playwright/test';
import { build } from 'esbuild';

import { chromium } from '../../chromium.mjs';

/** The file with all that it imports, as one script. */
export async function bundle(file) {
  const bundled = await build({
    entryPoints: [file],
    bundle: true,
    write: false,
    format: 'iife',
    target: 'es2022',
    logLevel: 'error',
    jsx: 'automatic',
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    loader: { '.png': 'dataurl', '.ttf': 'dataurl' },
    define: { __DEV__: 'false', 'process.env': '{}', 'process.env.NODE_ENV': '"production"' },
  });
  return bundled.outputFiles[0].text;
}

/** An empty page that runs the script; it has an origin, and with it a database. */
export async function openPage(browser, script) {
  const page = await browser.newPage();
  await page.route('http://localhost/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html><title>bench</title>' }),
  );
  await page.goto('http://localhost/');
  await page.addScriptTag({ content: script });
  return page;
}

/** Runs the file in a real browser, and gives the times that its `measure` answers with: the median and the first one. */
export async function measure(file) {
  const script = await bundle(file);
  const browser = await playwright.launch({ executablePath: chromium() });
  try {
    const page = await openPage(browser, script);
    const times = await page.evaluate(() => globalThis.measure());
    const [first] = times;
    const median = times.sort((a, b) => a - b)[times.length >> 1];
    return { median, first };
  } finally {
    await browser.close();
  }
}
