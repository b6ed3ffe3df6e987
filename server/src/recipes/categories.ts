import { type Texts } from '../http/language';

interface Category extends Texts {
  id: number;
  parent: number | null;
}

/** The categories in the order in which the app shows them. The file of a recipe names its subcategory by the key. */
const all = {
  breakfast: { id: 1, parent: null, de: 'Frühstück', en: 'Breakfast' },
  porridge: { id: 11, parent: 1, de: 'Porridge & Joghurt', en: 'Porridge & yoghurt' },
  bread: { id: 12, parent: 1, de: 'Brot, Ei & Pfannkuchen', en: 'Bread, eggs & pancakes' },
  main: { id: 2, parent: null, de: 'Hauptgerichte', en: 'Main dishes' },
  vegetarian: { id: 21, parent: 2, de: 'Vegetarisch', en: 'Vegetarian' },
  fish: { id: 22, parent: 2, de: 'Mit Fisch', en: 'With fish' },
  meat: { id: 23, parent: 2, de: 'Mit Fleisch', en: 'With meat' },
  soups: { id: 3, parent: null, de: 'Suppen', en: 'Soups' },
  creamy: { id: 31, parent: 3, de: 'Cremig püriert', en: 'Smooth & creamy' },
  hearty: { id: 32, parent: 3, de: 'Klar & herzhaft', en: 'Clear & hearty' },
  sweets: { id: 4, parent: null, de: 'Süßes', en: 'Sweet things' },
  baking: { id: 41, parent: 4, de: 'Kuchen & Gebäck', en: 'Cakes & biscuits' },
  desserts: { id: 42, parent: 4, de: 'Desserts', en: 'Desserts' },
} satisfies Record<string, Category>;

export const categories: readonly Category[] = Object.values(all);

/** The ids of a recipe's category and subcategory. */
export function categoryIdsOf(kind: string): { category: number; subcategory: number } {
  const found: Category | undefined = new Map(Object.entries(all)).get(kind);
  if (!found?.parent) {
    throw new Error(`There is no subcategory "${kind}".`);
  }
  return { category: found.parent, subcategory: found.id };
}
