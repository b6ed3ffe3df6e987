import { existsSync } from 'node:fs';
import path from 'node:path';

import { type Food } from '../food';
import { type Texts } from '../http/language';
import { mediaFolder } from '../media';
import { categoryIdsOf } from './categories';
import { contains, isGentle } from './contents';
import { lists } from './lists';
import { type Recipe } from './recipeFile';
import { recipeByName, recipes } from './recipes';

const UNITS: Readonly<Record<string, string>> = { EL: 'tbsp', TL: 'tsp', Scheibe: 'slice', Scheiben: 'slice', slices: 'slice' };

const ALLERGENS = /\b(Ei|Milch|Soja|Lupine|Nüsse|Pistazien|Weizen|Sellerie|Sardellen|Sulfit)(?=n?\b|mehl)/g;

/** All amounts, times and temperatures, with their units where there are any. */
const numbersIn = (text: string) =>
  [...text.matchAll(/(\d*[\d½¼¾])(?: (g|ml|EL|TL|tbsp|tsp|Scheiben?|slices?|°C)(?!\p{L}))?/gu)].map(
    ([, number, unit = '']) => `${number} ${UNITS[unit] ?? unit}`,
  );
const bonesOf = (text: string) => [text.split('\n').length, ...numbersIn(text).sort()].join();
const alike = ({ de, en }: Texts) => bonesOf(de) === bonesOf(en);

/** Whether the text of an ingredient names its food. With the id of a wrong food, the filters would miss the real allergens. */
function isNamed(text: string, food: { name: string; synonyms: string }) {
  const names = [food.name, ...food.synonyms.split(', ')].map((name) => name.toLowerCase());
  return names.some((name) => text.toLowerCase().includes(name));
}

/** The allergens that users must look for on the label, according to the food's description. No tag and no filter covers them. */
const onLabelOf = ({ description }: Food) => /[^.]*: Lies die Zutatenliste/.exec(description.de)?.[0].match(ALLERGENS) ?? [];

function faultsOf(recipe: Recipe): string[] {
  const { name, kind, title, ingredients, preparation, tips } = recipe;
  const faults: string[] = [];
  const check = (isGood: boolean, fault: string) => !isGood && faults.push(`${name}: ${fault}`);
  check(Boolean(title.de && title.en && preparation.de && preparation.en), 'a text is missing');
  check(existsSync(path.join(mediaFolder, `recipes/${name}.jpg`)), 'there is no picture');
  check(alike(preparation), 'the steps differ in the two languages');
  check(alike(tips), 'the tips differ in the two languages');
  for (const { text, food } of ingredients) {
    check(alike(text), `"${text.en}" is not "${text.de}"`);
    const isRight = food
      ? isNamed(text.de, { name: food.name.de, synonyms: food.synonyms.de }) &&
        isNamed(text.en, { name: food.name.en, synonyms: food.synonyms.en })
      : /(Salz|Wasser|Backpulver)$/.test(text.de);
    check(isRight, `"${text.de}" is no ${food?.name.de ?? 'ingredient without a food'}`);
    for (const allergen of food ? onLabelOf(food) : []) {
      check(tips.de.match(ALLERGENS)?.some((named) => named === allergen) ?? false, `no tip says that "${text.de}" may hold ${allergen}`);
    }
  }
  check(categoryIdsOf(kind).subcategory !== 21 || !contains(recipe, 'meat', 'fish', 'crustaceans', 'molluscs'), 'this is not vegetarian');
  check(recipe.isGentle === isGentle(recipe), 'it holds something that is not gentle');
  return faults;
}

test('every recipe is complete, says the same in both languages, and refers to the foods that its ingredients name', () => {
  expect(new Set(recipes.map(({ id }) => id)).size).toBe(recipes.length);
  expect(recipes.flatMap(faultsOf)).toEqual([]);
  const listed = Object.values(lists).flatMap((list) => list.recipes);
  expect(listed.filter((name) => !recipeByName(name))).toEqual([]);
});
