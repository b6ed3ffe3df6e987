// Measures a search in the whole food database: match, rank, sort. Target: less than 16 ms, so that it fits into a frame.
import { performance } from 'node:perf_hooks';
import { require } from 'tsx/cjs/api';

const { FoodItemSchema } = require('../../packages/database/src/food/FoodItemSchema.ts', import.meta.url);
const { searchFoodItems } = require('../../packages/database/src/food/searchFoodItems.ts', import.meta.url);

const syllables = ['ap', 'fel', 'brot', 'kar', 'tof', 'milch', 'reis', 'zwie', 'bel', 'to', 'ma', 'te', 'kä', 'se', 'nu', 'del'];
let seed = 1;
const random = (below) => (seed = (seed * 48_271) % 2_147_483_647) % below;
const syllable = () => syllables[random(syllables.length)];
const word = () => Array.from({ length: 2 + random(3) }, syllable).join('');
const words = () => Array.from({ length: 1 + random(3) }, word).join(' ');

const foods = Array.from({ length: 6000 }, (_, id) => {
  const food = new FoodItemSchema({ id, tags: [], substitutes: [], description: '', allergens: [], crossReactions: [] });
  food.name = words();
  food.synonyms = [words(), words(), words()].join(', ');
  return food;
});

function measure(list, query) {
  const start = performance.now();
  const found = searchFoodItems(list, query).length;
  return { query, found, time: performance.now() - start };
}

const first = measure(foods, 'ap');
console.log(`first search of the run: ${first.time.toFixed(1)} ms`);
const byName = searchFoodItems(foods, '');

function show(title, list, queries) {
  const runs = queries.map((query) => measure(list, query)).sort((a, b) => a.time - b.time);
  const median = runs[runs.length >> 1];
  const slowest = runs.at(-1);
  console.log(
    `${title}: median ${median.time.toFixed(1)} ms, slowest ${slowest.time.toFixed(1)} ms ("${slowest.query}", ${slowest.found} foods)`,
  );
}

const typed = (length) => Array.from({ length: 60 }, () => (syllable() + syllable() + syllable()).slice(random(2)).slice(0, length));
for (const length of [1, 2, 3, 5]) {
  show(`${length} letters, foods in the order of their names`, byName, typed(length));
}
show('3 letters, foods in any order', foods, typed(3));
