import { bread } from './bread.mjs';
import { breakfast } from './breakfast.mjs';
import { fish } from './fish.mjs';
import { meat } from './meat.mjs';
import { soups } from './soups.mjs';
import { sweets } from './sweets.mjs';
import { vegetarian } from './vegetarian.mjs';

/** One entry per recipe: the table and what lies on it, then the vessel with the food from below to the top. */
export const recipes = { ...breakfast, ...bread, ...vegetarian, ...fish, ...meat, ...soups, ...sweets };
