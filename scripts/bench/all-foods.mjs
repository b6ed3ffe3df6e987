// Measures the time from typing a letter into a search field to the updated rows, in lists of 6,000 foods. It is the processor time of
// the script thread, which hardly depends on other programs, multiplied by four, because a slow phone is that much slower.
import { createRequire } from 'node:module';

import { register } from 'tsx/cjs/api';

import { withApp } from './app/openApp.mjs';

register();
const { signIn } = createRequire(import.meta.url)('../../e2e/kelvo.ts');

const FOODS = 6000;
const SLOWER = 4;
const words = ['ap', 'brot', 'birne', 'chips', 'dattel', 'eis', 'kar', 'käse', 'milch', 'nudel', 'reis', 'tee'];

/** Returns the server's foods again and again, each time with longer names. */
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

/** Runs in the page. Types the letters, and resolves when a frame with changed rows has been painted. */
function typed({ field: fieldId, list: listId, letters }) {
  const field = document.querySelector(`[data-testid=${fieldId}]`);
  const list = document.querySelector(`[data-testid=${listId}]`);
  const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value').set;
  return new Promise((resolve) => {
    const watcher = new MutationObserver(() => {
      watcher.disconnect();
      requestAnimationFrame(() => setTimeout(resolve));
    });
    watcher.observe(list, { subtree: true, childList: true, characterData: true });
    setValue.call(field, letters);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
}

async function measureList(page, { name, field, list, wanted }) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const threadTime = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find((metric) => metric.name === 'ThreadTime').value * 1000 * SLOWER;
  };
  const times = [];
  // Each text matches other foods than the one before. Otherwise, no row would change.
  for (const letters of ['k', 'a', 'b', 're', 'ka', 'ap', 'br', 'mil', 'ei', 'nud', 'a', 'tee']) {
    const start = await threadTime();
    await page.evaluate(typed, { field, list, letters });
    times.push({ letters, time: (await threadTime()) - start });
    await page.waitForTimeout(1000);
  }
  times.sort((a, b) => a.time - b.time);
  const [median, slowest] = [times[times.length >> 1], times.at(-1)];
  console.log(
    `${name}, from a letter to its rows: median ${median.time.toFixed(0)} ms, slowest ${slowest.time.toFixed(0)} ms ("${slowest.letters}"; wanted: ${wanted})`,
  );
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
  await page.waitForTimeout(3000); // time to store the foods, which are all written at once
  await tap('ingredient_food_list');
  await page.getByTestId('food_list_item').first().waitFor();
  const height = await page.getByTestId('food_list').evaluate((list) => list.scrollHeight);
  console.log(`${Math.round(height / 103)} foods`);
  await measureList(page, { name: 'Food list', field: 'food_list_search', list: 'food_list', wanted: 100 });

  while (!(await page.getByTestId('tab_bar_track_button').isVisible())) {
    await page.goBack();
    await page.waitForTimeout(500);
  }
  await tap('tab_bar_track_button');
  await tap('add_ingredients');
  await page.getByTestId('ingredient_list').getByRole('button').first().waitFor();
  await measureList(page, { name: 'Ingredients', field: 'tracking-search-header', list: 'ingredient_list', wanted: 50 });
});
