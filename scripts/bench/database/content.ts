// The same journal for every database that is compared.
import { type ObjectSchema } from '../../../packages/platform/src/objectDatabase';

export const schema: ObjectSchema[] = [
  {
    name: 'TrackingData',
    primaryKey: 'realmIdString',
    properties: {
      realmIdString: 'text',
      trackingType: 'text',
      text: 'text?',
      value: 'double?',
      mealItems: 'list<MealItem>',
      tags: 'text?',
      timestamptracking: 'date?',
      timestampLastModified: 'date?',
      timestampentry: 'date?',
      needsSync: 'boolean?',
      deleted: 'boolean',
    },
  },
  {
    name: 'MealItem',
    primaryKey: 'realmIdString',
    properties: {
      realmIdString: 'text',
      name: 'text?',
      isFavourite: 'boolean',
      needsSync: 'boolean',
      foodItemSchemas: 'list<FoodItemSchema>',
    },
  },
  {
    name: 'FoodItemSchema',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text?', synonyms: 'text?', image: 'text?', description: 'text', substitutes: 'list<integer>' },
  },
];

const day = 24 * 3600 * 1000;
export const entryCount = 50_000;
export const foodCount = 6000;
const days = 1500;
const begin = Date.UTC(2022, 0, 1);
const types = ['stool', 'pain', 'bloating', 'mood', 'stress', 'food'];

const idOf = (number: number) => `${number.toString(16).padStart(8, '0')}-2f4e-11ee-be56-0242ac120002`;

export function foodOf(id: number) {
  const text = `Food number ${id}`;
  return {
    id,
    name: text,
    synonyms: `${text} a, ${text} b`,
    image: `https://example.org/${id}.jpg`,
    description: text.repeat(5),
    substitutes: [1, 2, 3],
  };
}

export function entryOf(number: number) {
  const at = new Date(begin + (number * days * day) / entryCount);
  const trackingType = types[number % types.length];
  const food = (step: number) => ({ id: (number * step) % foodCount });
  const meal = {
    realmIdString: idOf(number + 9_000_000),
    name: 'Lunch',
    isFavourite: false,
    needsSync: false,
    foodItemSchemas: [food(7), food(11), food(13)],
  };
  return {
    realmIdString: idOf(number),
    trackingType,
    text: number % 10 ? null : 'A short note about this day',
    value: number % 101,
    mealItems: trackingType === 'food' ? [meal] : [],
    tags: number % 4 ? null : 'blood|urgent',
    timestamptracking: at,
    timestampLastModified: at,
    timestampentry: at,
    needsSync: false,
    deleted: number % 50 === 0,
  };
}

export type Entry = ReturnType<typeof entryOf>;
export type Food = ReturnType<typeof foodOf>;

export const dayOf = (turn: number): [from: Date, to: Date] => {
  const from = begin + ((turn * 37) % days) * day;
  return [new Date(from), new Date(from + day)];
};
