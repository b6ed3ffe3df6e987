// Converts the drawings into JPEG files, and those of the recipes also into blurred previews.
// node scripts/pictures/make.mjs [part of a name]
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';

import { chromium } from '@playwright/test';
import { encode } from 'blurhash';

import { chromium as findChromium } from '../chromium.js';
import { articles } from './articles.mjs';
import { height, startChance, svg, width } from './draw.mjs';
import { illnesses } from './illnesses.mjs';
import { irritableBowel } from './irritableBowel.mjs';
import { recipes } from './recipes/index.mjs';
import { tips } from './tips.mjs';

const media = path.resolve(import.meta.dirname, '../../server/media');
const collections = { articles: { ...articles, ...illnesses, ...irritableBowel, ...tips }, recipes };
const wanted = process.argv[2] ?? '';
const largest = 32_000;

/** Reduces the quality until the file is small enough. A picture with many details gets a lower quality than a simple one. */
async function photograph(page) {
  for (let quality = 84; ; quality -= 6) {
    const jpeg = await page.screenshot({ type: 'jpeg', quality });
    if (jpeg.length <= largest || quality <= 48) {
      return jpeg;
    }
  }
}

/** Calculates the preview from a few pixels, so the browser scales the picture down first. */
async function blurhash(page, jpeg) {
  const [wide, high] = [43, 32];
  const pixels = await page.evaluate(
    async ([source, w, h]) => {
      const image = new Image();
      image.src = source;
      await image.decode();
      const canvas = new OffscreenCanvas(w, h).getContext('2d');
      canvas.drawImage(image, 0, 0, w, h);
      return [...canvas.getImageData(0, 0, w, h).data];
    },
    [`data:image/jpeg;base64,${jpeg.toString('base64')}`, wide, high],
  );
  return encode(new Uint8ClampedArray(pixels), wide, high, 4, 3);
}

const previewFile = path.join(media, 'recipes/blurhashes.json');
const previews = JSON.parse(await readFile(previewFile, 'utf8').catch(() => '{}'));

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width, height } });
for (const [collection, drawings] of Object.entries(collections)) {
  await mkdir(path.join(media, collection), { recursive: true });
  for (const [name, draw] of Object.entries(drawings).filter(([name]) => `${collection}/${name}`.includes(wanted))) {
    startChance(name);
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg(draw())}`);
    const jpeg = await photograph(page);
    await writeFile(path.join(media, collection, `${name}.jpg`), jpeg);
    if (collection === 'recipes') {
      previews[name] = await blurhash(page, jpeg);
    }
    console.log(`${collection}/${name}.jpg: ${Math.round(jpeg.length / 1000)} kB`);
  }
}
await browser.close();
const kept = Object.keys(recipes).map((name) => [name, previews[name]]);
await writeFile(previewFile, `${JSON.stringify(Object.fromEntries(kept), null, 2)}\n`);
