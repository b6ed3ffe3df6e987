import { chromium as playwright } from '@playwright/test';
import { build } from 'esbuild';

import { chromium } from '../../chromium.js';

/** Bundles the file and everything that it imports into one script. */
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

/** Opens an empty page that runs the script. The page needs an address, because a page without an origin has no database. */
export async function openPage(browser, script) {
  const page = await browser.newPage();
  await page.route('http://localhost/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html><title>bench</title>' }),
  );
  await page.goto('http://localhost/');
  await page.addScriptTag({ content: script });
  return page;
}

/**
 * Runs a benchmark in a real browser. Its `prepare` fills the journal; then, `change` and `work` run alternately. Only `work` is
 * measured, as processor time of the script thread, which doesn't depend on other programs.
 */
export async function measure(file) {
  const script = await bundle(file);
  const browser = await playwright.launch({ executablePath: chromium() });
  try {
    const page = await openPage(browser, script);
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const threadTime = async () => {
      const { metrics } = await devtools.send('Performance.getMetrics');
      return metrics.find(({ name }) => name === 'ThreadTime').value * 1000;
    };
    await page.evaluate(() => globalThis.bench.prepare());
    const times = [];
    for (let turn = 0; turn < 40; turn++) {
      await page.evaluate((count) => globalThis.bench.change(count), turn);
      const start = await threadTime();
      await page.evaluate(() => globalThis.bench.work());
      times.push((await threadTime()) - start);
    }
    const [first] = times;
    const median = times.sort((a, b) => a - b)[times.length >> 1];
    return { median, first };
  } finally {
    await browser.close();
  }
}
