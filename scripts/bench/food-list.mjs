// Measures how long scripts run after a letter has been typed into the search of a food list, with the processor slowed down by a factor
// of four. The list is updated when the user stops typing: that delay isn't counted, but the work after it is.
import { createRequire } from 'node:module';
import { setTimeout as wait } from 'node:timers/promises';

import { register } from 'tsx/cjs/api';

import { withApp } from './app/openApp.mjs';

register();
const require = createRequire(import.meta.url);
const { signIn } = require('../../e2e/kelvo.ts');
const { openFoodList, searchFood } = require('../../e2e/foodList.ts');
const SETTLED_MS = 1000;
const ROUNDS = 4;

await withApp(async (page) => {
  await signIn(page);
  await openFoodList(page);
  await page.getByTestId('foodList_seeAll').tap();
  await page.getByRole('tab').first().waitFor();
  const browser = await page.context().newCDPSession(page);
  await browser.send('Performance.enable');
  await browser.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const busy = async () => {
    const { metrics } = await browser.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ScriptDuration').value * 1000;
  };
  /** Measures each letter several times and returns the shortest times, because other programs can only make them longer. */
  const typing = async (word) => {
    const times = [...word].map(() => Infinity);
    for (let round = 0; round < ROUNDS; round++) {
      await searchFood(page, '');
      await wait(SETTLED_MS);
      for (const [place, letter] of [...word].entries()) {
        const before = await busy();
        await page.keyboard.type(letter);
        await wait(SETTLED_MS);
        times[place] = Math.min(times[place], (await busy()) - before);
      }
    }
    return times;
  };
  const times = [...(await typing('brot')), ...(await typing('milch')), ...(await typing('apfel'))].sort((a, b) => a - b);
  const [median, slowest] = [times[times.length >> 1], times.at(-1)].map(Math.round);
  console.log(`a letter in the food list's search: ${median} ms, at most ${slowest} ms (wanted: 50)`);
});
