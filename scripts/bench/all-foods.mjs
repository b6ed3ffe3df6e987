// From a letter typed into the list of all foods to the drawn rows, with 6,000 foods and a processor slowed four times.
import { createRequire } from 'node:module';

import { register } from 'tsx/cjs/api';

import { withApp } from './app/openApp.mjs';

register();
const { signIn } = createRequire(import.meta.url)('../../e2e/kelvo.ts');

const FOODS = 6000;
const SLOWED = 4;
const words = ['ap', 'brot', 'birne', 'chips', 'dattel', 'eis', 'kar', 'käse', 'milch', 'nudel', 'reis', 'tee'];

/** The server's foods again and again, each time under a longer name. */
async function multiplyFoods(route) {
  const url = new URL(route.request().url());
  const [limit, offset] = ['limit', 'offset'].map((name) => Number(url.searchParams.get(name)));
  url.searchParams.set('offset', String(offset % 500));
  const response = await route.fetch({ url: url.href });
  const { results } = await response.json();
  const round = Math.floor(offset / 500);
  const foods = results.map((food, index) => ({
    ...food,
    id: food.id + round * 100_000,
    name: round === 0 ? food.name : `${food.name} mit ${words[(index + round) % words.length]} ${round}`,
  }));
  const hasNext = offset + limit < FOODS;
  await route.fulfill({ response, json: { results: foods, next: hasNext ? 'more' : null } });
}

/** Runs in the page. The time ends when a frame with other rows has been painted. */
function typed(letters) {
  const field = document.querySelector('[data-testid=food_list_search]');
  const list = document.querySelector('[data-testid=food_list]');
  const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value').set;
  return new Promise((resolve) => {
    const start = performance.now();
    const watcher = new MutationObserver(() => {
      watcher.disconnect();
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)));
    });
    watcher.observe(list, { subtree: true, childList: true, characterData: true });
    setValue.call(field, letters);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
}

await withApp(async (page) => {
  const tap = (testID) => page.getByTestId(testID).first().tap();
  await page.route('**/v3/food-items/items/**', multiplyFoods);
  const lastFoods = page.waitForResponse(new RegExp(`offset=${FOODS - 100}\\b`), { timeout: 120_000 });
  await page.route('**/recipes/user-modal/', (route) => route.fulfill({ json: {} }));
  await signIn(page);
  await tap('tab_bar_recipes_button');
  await tap('recipe_card');
  await tap('recipe_ingredient');
  await lastFoods;
  await page.waitForTimeout(3000); // they are stored together
  await tap('ingredient_food_list');
  await page.getByTestId('food_list_item').first().waitFor();
  const height = await page.getByTestId('food_list').evaluate((list) => list.scrollHeight);

  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const times = [];
  // Each begins other foods than the one before: else no row would change.
  for (const word of ['k', 'a', 'b', 're', 'ka', 'ap', 'br', 'mil', 'ei', 'nud', 'a', 'tee']) {
    times.push({ word, time: await page.evaluate(typed, word) });
    await page.waitForTimeout(300);
  }
  times.sort((a, b) => a.time - b.time);
  const [median, slowest] = [times[times.length >> 1], times.at(-1)];
  console.log(
    `${Math.round(height / 103)} foods, from a letter to its rows: median ${median.time.toFixed(0)} ms, slowest ${slowest.time.toFixed(0)} ms ("${slowest.word}"; wanted: 100)`,
  );
});
