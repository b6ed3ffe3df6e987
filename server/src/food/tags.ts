import { type Texts } from '../http/language';

/** The allergies to which a food's tags refer. The app compares them with the account's `allergies` and never shows these texts. */
type Allergy =
  | 'gluten'
  | 'wheat'
  | 'milk'
  | 'egg'
  | 'peanut'
  | 'nuts'
  | 'soy'
  | 'fish'
  | 'crustaceans'
  | 'molluscs'
  | 'celery'
  | 'mustard'
  | 'sesame'
  | 'lupin'
  | 'birch'
  | 'mugwort'
  | 'ragweed'
  | 'latex'
  | 'house dust mites';

export type FilterKey = 'allergies' | 'crossAllergies' | 'intolerances' | 'stomach' | 'diet';

export interface Tag extends Texts {
  id: number;
  /** The filter that offers the tag. */
  filter: FilterKey;
  /** A food with this tag holds the allergen. */
  allergen?: Allergy;
  /** People with these allergies may react to the food, too. */
  crossReactions?: readonly Allergy[];
  /** Tags that every food with this tag has as well, so that the food tables name only the most specific one. */
  implies?: readonly string[];
}

/** The keys are the words that the food tables use. Apps store the ids: never reuse one for another tag. */
export const tags: Readonly<Record<string, Tag>> = {
  gluten: { id: 1, de: 'Gluten', en: 'Gluten', filter: 'allergies', allergen: 'gluten' },
  wheat: { id: 2, de: 'Weizen', en: 'Wheat', filter: 'allergies', allergen: 'wheat', implies: ['gluten'] },
  milk: { id: 3, de: 'Milcheiweiß', en: 'Milk protein', filter: 'allergies', allergen: 'milk', implies: ['animal'] },
  egg: { id: 4, de: 'Ei', en: 'Egg', filter: 'allergies', allergen: 'egg', implies: ['animal'] },
  peanut: { id: 5, de: 'Erdnuss', en: 'Peanut', filter: 'allergies', allergen: 'peanut', crossReactions: ['lupin'] },
  nuts: { id: 6, de: 'Nüsse (Schalenfrüchte)', en: 'Tree nuts', filter: 'allergies', allergen: 'nuts' },
  soy: { id: 7, de: 'Soja', en: 'Soy', filter: 'allergies', allergen: 'soy', crossReactions: ['birch', 'peanut'] },
  fish: { id: 8, de: 'Fisch', en: 'Fish', filter: 'allergies', allergen: 'fish', implies: ['animal'] },
  crustaceans: {
    id: 9,
    de: 'Krebstiere',
    en: 'Crustaceans',
    filter: 'allergies',
    allergen: 'crustaceans',
    crossReactions: ['molluscs', 'house dust mites'],
    implies: ['animal'],
  },
  molluscs: {
    id: 10,
    de: 'Weichtiere',
    en: 'Molluscs',
    filter: 'allergies',
    allergen: 'molluscs',
    crossReactions: ['crustaceans', 'house dust mites'],
    implies: ['animal'],
  },
  celery: { id: 11, de: 'Sellerie', en: 'Celery', filter: 'allergies', allergen: 'celery' },
  mustard: { id: 12, de: 'Senf', en: 'Mustard', filter: 'allergies', allergen: 'mustard' },
  sesame: { id: 13, de: 'Sesam', en: 'Sesame', filter: 'allergies', allergen: 'sesame' },
  lupin: { id: 14, de: 'Lupine', en: 'Lupin', filter: 'allergies', allergen: 'lupin', crossReactions: ['peanut'] },

  birch: { id: 21, de: 'Birkenpollen', en: 'Birch pollen', filter: 'crossAllergies', crossReactions: ['birch'] },
  mugwort: { id: 22, de: 'Beifußpollen', en: 'Mugwort pollen', filter: 'crossAllergies', crossReactions: ['mugwort'] },
  ragweed: { id: 23, de: 'Ambrosiapollen', en: 'Ragweed pollen', filter: 'crossAllergies', crossReactions: ['ragweed'] },
  latex: { id: 24, de: 'Latex', en: 'Latex', filter: 'crossAllergies', crossReactions: ['latex'] },

  lactose: { id: 31, de: 'Laktose', en: 'Lactose', filter: 'intolerances' },
  fructose: { id: 32, de: 'Fruktose', en: 'Fructose', filter: 'intolerances' },
  fructans: { id: 33, de: 'Fruktane', en: 'Fructans', filter: 'intolerances' },
  galactans: { id: 34, de: 'Galaktane', en: 'Galactans', filter: 'intolerances' },
  sorbitol: { id: 35, de: 'Sorbit', en: 'Sorbitol', filter: 'intolerances' },
  mannitol: { id: 36, de: 'Mannit', en: 'Mannitol', filter: 'intolerances' },
  histamine: { id: 37, de: 'Histamin', en: 'Histamine', filter: 'intolerances' },
  sulphites: { id: 38, de: 'Sulfite', en: 'Sulphites', filter: 'intolerances' },

  caffeine: { id: 41, de: 'Koffein', en: 'Caffeine', filter: 'stomach' },
  alcohol: { id: 42, de: 'Alkohol', en: 'Alcohol', filter: 'stomach' },
  carbonated: { id: 43, de: 'Kohlensäure', en: 'Carbonated', filter: 'stomach' },
  acidic: { id: 44, de: 'Säurereich', en: 'Acidic', filter: 'stomach' },
  spicy: { id: 45, de: 'Scharf', en: 'Spicy', filter: 'stomach' },
  fatty: { id: 46, de: 'Fettreich', en: 'High in fat', filter: 'stomach' },

  meat: { id: 51, de: 'Fleisch', en: 'Meat', filter: 'diet', implies: ['animal'] },
  pork: { id: 52, de: 'Schweinefleisch', en: 'Pork', filter: 'diet', implies: ['meat'] },
  animal: { id: 53, de: 'Tierische Zutaten', en: 'Animal ingredients', filter: 'diet' },
};

/** The tags with these keys and all tags that they imply, without duplicates. */
export function tagsOf(words: readonly string[]): Tag[] {
  const found = new Set<Tag>();
  const add = (word: string) => {
    const tag = tags[word];
    if (!tag) {
      throw new Error(`There is no food tag "${word}".`);
    }
    found.add(tag);
    tag.implies?.forEach(add);
  };
  words.forEach(add);
  return [...found];
}
