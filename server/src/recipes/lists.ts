import { type Texts } from '../http/language';

interface RecipeList extends Texts {
  id: number;
  /** The names of the recipes, in the order in which they are shown. The list has the first one's picture. */
  recipes: readonly string[];
}

/** The lists of recipes that articles link to, by the name that the article's file uses. */
export const lists: Readonly<Record<string, RecipeList>> = {
  'gentle-on-bad-days': {
    id: 1,
    de: 'Sanft an schlechten Tagen',
    en: 'Gentle on bad days',
    recipes: ['carrot-and-potato-soup', 'chicken-noodle-soup', 'cod-with-mash', 'banana-porridge'],
  },
  'low-fodmap-dinners': {
    id: 2,
    de: 'Abendessen mit wenig FODMAPs',
    en: 'Low-FODMAP dinners',
    recipes: ['salmon-with-potatoes', 'tofu-rice-bowl', 'spaghetti-bolognese', 'spinach-omelette'],
  },
  'to-take-along': {
    id: 3,
    de: 'Zum Mitnehmen',
    en: 'To take along',
    recipes: ['turkey-wraps', 'quinoa-salad', 'egg-and-radish-bread', 'overnight-oats'],
  },
};
