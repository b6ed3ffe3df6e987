import { bread } from './bread.mjs';
import { breakfast } from './breakfast.mjs';
import { fish } from './fish.mjs';
import { meat } from './meat.mjs';
import { soups } from './soups.mjs';
import { sweets } from './sweets.mjs';
import { vegetarian } from './vegetarian.mjs';

/** One entry per recipe: first the table and what is on it, then the vessel with the food, from the bottom to the top. */
export const recipes = { ...breakfast, ...bread, ...vegetarian, ...fish, ...meat, ...soups, ...sweets };
