import { chromium as playwright } from '@playwright/test';
import { build } from 'esbuild';

import { chromium } from '../../chromium.mjs';

/** Runs the file in a real browser, and gives the times that its `measure` answers with: the median and the first one. */
export async function measure(file) {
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
    return { median, first };
  } finally {
    await browser.close();
  }
}
