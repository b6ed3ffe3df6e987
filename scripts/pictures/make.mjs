// Turns the drawings into JPEGs. `node scripts/pictures/make.mjs [part of a name]`
import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';

import { chromium } from '@playwright/test';

import { chromium as findChromium } from '../chromium.mjs';
import { articles } from './articles.mjs';
import { height, startChance, svg, width } from './draw.mjs';
import { illnesses } from './illnesses.mjs';
import { tips } from './tips.mjs';

const media = path.resolve(import.meta.dirname, '../../server/media');
const collections = { articles: { ...articles, ...illnesses, ...tips } };
const wanted = process.argv[2] ?? '';
const largest = 32_000;

/** Small details cost the most: a busy picture gets a lower quality than a calm one. */
async function photograph(page) {
  for (let quality = 84; ; quality -= 6) {
    const jpeg = await page.screenshot({ type: 'jpeg', quality });
    if (jpeg.length <= largest || quality <= 48) {
      return jpeg;
    }
  }
}

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width, height } });
for (const [collection, drawings] of Object.entries(collections)) {
  await mkdir(path.join(media, collection), { recursive: true });
  for (const [name, draw] of Object.entries(drawings).filter(([name]) => name.includes(wanted))) {
    startChance(name);
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg(draw())}`);
    const jpeg = await photograph(page);
    await writeFile(path.join(media, collection, `${name}.jpg`), jpeg);
    console.log(`${collection}/${name}.jpg: ${Math.round(jpeg.length / 1000)} kB`);
  }
}
await browser.close();
