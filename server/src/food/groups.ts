import { bread } from './tables/bread';
import { cheese } from './tables/cheese';
import { coldCuts } from './tables/coldCuts';
import { dairy } from './tables/dairy';
import { dishes } from './tables/dishes';
import { drinks } from './tables/drinks';
import { fish } from './tables/fish';
import { fruit } from './tables/fruit';
import { grains } from './tables/grains';
import { herbs } from './tables/herbs';
import { legumes } from './tables/legumes';
import { meat } from './tables/meat';
import { nuts } from './tables/nuts';
import { oils } from './tables/oils';
import { plantBased } from './tables/plantBased';
import { sauces } from './tables/sauces';
import { sweets } from './tables/sweets';
import { vegetables } from './tables/vegetables';
import { type Texts } from '../http/language';

export interface FoodGroup extends Texts {
  id: number;
  picture: string;
  /** Set when the foods of the group should be eaten in small amounts. */
  sparingly?: boolean;
  table: string;
}

/**
 * The groups in the order in which the app shows them. Their names must be unique, because the app stores one group per name.
 *
 * A line of a table is one food:
 * id | German name | English name | German synonyms | English synonyms | FODMAP | tags | substitutes | German text | English text
 *
 * A new food takes the next free id of its table. FODMAP is low, high, or the amount from which the food counts as
 * moderate ("75 g"; units g, ml, cups, slices, tbsp, tsp); "little" stands for low where guidelines advise small amounts.
 * The levels are demo content, not a dietitian's list.
 */
export const groups: readonly FoodGroup[] = [
  { id: 1, de: 'Gemüse', en: 'Vegetables', picture: 'vegetables', table: vegetables },
  { id: 2, de: 'Obst', en: 'Fruit', picture: 'fruit', table: fruit },
  { id: 3, de: 'Kartoffeln, Getreide & Beilagen', en: 'Potatoes, grains & sides', picture: 'grains', table: grains },
  { id: 4, de: 'Brot & Backwaren', en: 'Bread & baked goods', picture: 'bread', table: bread },
  { id: 5, de: 'Hülsenfrüchte & Tofu', en: 'Pulses & tofu', picture: 'legumes', table: legumes },
  { id: 6, de: 'Milchprodukte & Eier', en: 'Dairy & eggs', picture: 'dairy', table: dairy },
  { id: 7, de: 'Käse', en: 'Cheese', picture: 'cheese', table: cheese },
  { id: 8, de: 'Pflanzliche Alternativen', en: 'Plant-based alternatives', picture: 'plantBased', table: plantBased },
  { id: 9, de: 'Fleisch & Geflügel', en: 'Meat & poultry', picture: 'meat', table: meat },
  { id: 10, de: 'Wurst & Aufschnitt', en: 'Sausages & cold cuts', picture: 'coldCuts', sparingly: true, table: coldCuts },
  { id: 11, de: 'Fisch & Meeresfrüchte', en: 'Fish & seafood', picture: 'fish', table: fish },
  { id: 12, de: 'Nüsse & Samen', en: 'Nuts & seeds', picture: 'nuts', table: nuts },
  { id: 13, de: 'Öle & Fette', en: 'Oils & fats', picture: 'oils', table: oils },
  { id: 14, de: 'Kräuter & Gewürze', en: 'Herbs & spices', picture: 'herbs', table: herbs },
  { id: 15, de: 'Saucen & Aufstriche', en: 'Sauces & spreads', picture: 'sauces', table: sauces },
  { id: 16, de: 'Süßes & Snacks', en: 'Sweets & snacks', picture: 'sweets', sparingly: true, table: sweets },
  { id: 17, de: 'Getränke', en: 'Drinks', picture: 'drinks', table: drinks },
  { id: 18, de: 'Gerichte', en: 'Dishes', picture: 'dishes', table: dishes },
];
