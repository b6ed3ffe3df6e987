/*
 * Sample schema with the TypeScript shapes of its main records. An entry leads to meals and a
 * unit, and a meal to foods, so a single nested object can fill four types. `Answer` has no
 * primary key, so each `create` adds a record, with rank 7 when that is omitted.
 */
import { type ObjectSchema } from '../types';

/** A small journal with every kind of property. */
export const journalSchema: readonly ObjectSchema[] = [
  {
    name: 'Entry',
    primaryKey: 'id',
    properties: {
      id: 'text',
      kind: { type: 'text', default: 'note' },
      value: 'double?',
      at: 'date?',
      isDone: 'boolean',
      tags: 'list<text>',
      meals: 'list<Meal>',
      unit: 'link<Unit>',
    },
  },
  { name: 'Meal', primaryKey: 'id', properties: { id: 'integer', name: 'text?', foods: 'list<Food>' } },
  {
    name: 'Food',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text?', group: { type: 'text', indexed: true }, notes: 'list<text?>' },
  },
  { name: 'Unit', primaryKey: 'id', properties: { id: 'integer?', name: 'text?' } },
  { name: 'Answer', properties: { text: 'text', rank: { type: 'integer', default: 7 } } },
];

/**
 * `unit` can be null although its type has no question mark, because links may always be empty.
 */
export interface Entry {
  id: string;
  kind: string;
  value: number | null;
  at: Date | null;
  isDone: boolean;
  tags: string[];
  meals: Meal[];
  unit: { id: number; name: string | null } | null;
}

export interface Meal {
  id: number;
  name: string | null;
  foods: { id: number; name: string | null; group: string; notes: (string | null)[] }[];
}
