import { type Language } from '../http/language';
import { type Recipe } from './recipeFile';

const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? [];

/** Terms of up to three letters must be whole words: "Ei" (egg) must not find "Reis" (rice). */
const hits = (text: string, term: string) => wordsOf(text).some((word) => (term.length < 4 ? word === term : word.includes(term)));

/** 2 when the recipe's name contains the term, 1 when one of its foods does, otherwise 0. */
function rank({ title, ingredients }: Recipe, term: string, language: Language): 0 | 1 | 2 {
  if (hits(title[language], term)) {
    return 2;
  }
  const foods = ingredients.flatMap(({ food }) => food ?? []);
  const isFood = ({ name, synonyms }: (typeof foods)[number]) =>
    hits(name[language], term) || synonyms[language].toLowerCase().split(', ').includes(term);
  return foods.some(isFood) ? 1 : 0;
}

/** Further search words are ignored, to limit the load on the server. */
const MOST_WORDS = 20;

/** The recipes that match every search word. Those with all words in their name come first. */
export function search(recipes: readonly Recipe[], text: string, language: Language): readonly Recipe[] {
  const terms = wordsOf(text).slice(0, MOST_WORDS);
  if (terms.length === 0) {
    return []; // the text has no letters or digits, such as "🍓"
  }
  const ranked = recipes.map((recipe) => ({ recipe, rank: Math.min(2, ...terms.map((term) => rank(recipe, term, language))) }));
  return ranked
    .filter((one) => one.rank > 0)
    .sort((a, b) => b.rank - a.rank)
    .map(({ recipe }) => recipe);
}
