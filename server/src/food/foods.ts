import { type Texts } from '../http/language';
import { type FoodGroup, groups } from './groups';
import { type Tag, tagsOf } from './tags';

/** How the FODMAP list rates a food, in the app's format. `servingSize` is the amount from which on a "risky" food counts as moderate. */
interface Tolerance {
  label: 'good' | 'risky' | 'bad';
  /** Guidelines advise small amounts, so the user cannot rate the food as good. */
  cannotBeGood: boolean;
  servingSize?: number;
  servingSizeUnit?: string;
}

export interface Food {
  id: number;
  name: Texts;
  synonyms: Texts;
  group: FoodGroup;
  tolerance: Tolerance;
  tags: readonly Tag[];
  substitutes: readonly number[];
  description: Texts;
}

function toleranceOf(text: string, sparingly: boolean): Tolerance {
  if (text === 'little') {
    return toleranceOf('low', true);
  }
  if (text === 'low') {
    return { label: sparingly ? 'risky' : 'good', cannotBeGood: sparingly };
  }
  if (text === 'high') {
    return { label: 'bad', cannotBeGood: sparingly };
  }
  const [, size, unit] = /^(\d+) (g|ml|cups|slices|tbsp|tsp)$/.exec(text) ?? [];
  if (!unit) {
    throw new Error(`"${text}" is no FODMAP level.`);
  }
  return { label: 'risky', cannotBeGood: sparingly, servingSize: Number(size), servingSizeUnit: unit };
}

const words = (text: string) => (text === '-' ? [] : text.split(' '));

function foodOf(line: string, group: FoodGroup): Food {
  const columns = line.split('|').map((column) => column.trim());
  const [id, de, en, deSynonyms, enSynonyms, level, tags, substitutes, deText, enText] = columns;
  if (columns.length !== 10 || !id || !de || !en || !deSynonyms || !enSynonyms || !level || !tags || !substitutes || !deText || !enText) {
    throw new Error(`A food needs ten columns: ${line}`);
  }
  const tagWords = words(tags);
  return {
    id: Number(id),
    name: { de, en },
    synonyms: { de: deSynonyms, en: enSynonyms },
    group,
    tolerance: toleranceOf(level, group.sparingly === true || tagWords.includes('alcohol')),
    tags: tagsOf(tagWords),
    substitutes: words(substitutes).map(Number),
    description: { de: deText, en: enText },
  };
}

export const foods: readonly Food[] = groups.flatMap((group) =>
  group.table
    .trim()
    .split('\n')
    .map((line) => foodOf(line, group)),
);

export const foodById: ReadonlyMap<number, Food> = new Map(foods.map((food) => [food.id, food]));
