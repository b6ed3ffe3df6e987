import { type Food, tags } from '../food';
import { type Recipe } from './recipeFile';

const GRAMS: Readonly<Record<string, number>> = { g: 1, ml: 1, tbsp: 15, tsp: 5, slice: 40 };
const FRACTIONS: Readonly<Record<string, number>> = { '½': 0.5, '¼': 0.25, '¾': 0.75 };
const AMOUNT = /(\d*)([½¼¾]?)(?<=[\d½¼¾]) (g|ml|tbsp|tsp|slice)s?\b/;

/** The approximate weight. Infinity when the text contains no amount, so that the ingredient is never taken for harmless by mistake. */
function gramsIn(text: string): number {
  const [, whole, fraction = '', unit = ''] = AMOUNT.exec(text) ?? [];
  return (Number(whole ?? 0) + (FRACTIONS[fraction] ?? 0)) * (GRAMS[unit] ?? Infinity) || Infinity;
}

const portionsOf = ({ ingredients, portions }: Recipe) =>
  ingredients.flatMap(({ food, text }) => (food ? [{ food, grams: gramsIn(text.en) / portions }] : []));

/** Whether the food has one of the tags with these keys. */
const has = ({ tags: own }: Food, ...words: string[]): boolean => words.some((word) => own.some((tag) => tag === tags[word]));

export const contains = ({ ingredients }: Recipe, ...words: string[]): boolean =>
  ingredients.some(({ food }) => food && has(food, ...words));

const isMeatless = (recipe: Recipe) => !contains(recipe, 'meat', 'fish', 'crustaceans', 'molluscs');

/** Small amounts add up: two foods, each just below the amount from which it counts as moderate, are too much together. */
function isLowFodmap(recipe: Recipe): boolean {
  const shares = portionsOf(recipe).map(({ food: { tolerance }, grams }) => {
    const limit = gramsIn(`${tolerance.servingSize} ${tolerance.servingSizeUnit}`);
    return { good: 0, risky: grams / limit, bad: Infinity }[tolerance.label];
  });
  return shares.reduce((sum, share) => sum + share, 0) < 1;
}

const isLean = (recipe: Recipe) =>
  portionsOf(recipe)
    .filter(({ food }) => has(food, 'fatty'))
    .reduce((sum, { grams }) => sum + grams, 0) <= 10;

const IRRITATING = ['caffeine', 'alcohol', 'carbonated', 'acidic', 'spicy', 'mustard'];
/** The ids of foods such as mint and onions, which can cause reflux although none of their tags says so. */
const BRING_UP_ACID = [2308, 2604, 3206, 2997, 1029, 1030, 1032, 2324, 2326];

const suitsReflux = (recipe: Recipe) =>
  isLean(recipe) && !contains(recipe, ...IRRITATING) && !recipe.ingredients.some(({ food }) => food && BRING_UP_ACID.includes(food.id));

/** No recipe with one of these tags counts as gentle, even when its file says so. */
const ROUGH = [...IRRITATING, 'lactose', 'nuts', 'peanut', 'sesame', 'galactans'];

export const isRough = (recipe: Recipe): boolean => contains(recipe, ...ROUGH);
export const isGentle = (recipe: Recipe): boolean => recipe.isGentle && isLean(recipe) && !isRough(recipe);

/** The diets that a recipe can be suitable for. Never change their ids, which are stored with the users' filters. */
export const diets = [
  { id: 101, de: 'Vegetarisch', en: 'Vegetarian', allows: isMeatless },
  { id: 102, de: 'Vegan', en: 'Vegan', allows: (recipe: Recipe) => !contains(recipe, 'animal') },
  { id: 103, de: 'FODMAP-arm', en: 'Low in FODMAPs', allows: isLowFodmap },
  { id: 104, de: 'Geeignet bei Sodbrennen', en: 'Suitable for heartburn', allows: suitsReflux },
  { id: 105, de: 'Leicht verdaulich', en: 'Easy to digest', allows: isGentle },
] as const;
