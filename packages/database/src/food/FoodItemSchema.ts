/*
 * Models the foods offered for a meal and turns stored records into such models.
 * `mapRealmFoodItemSchemaToFoodItem` builds the model through its constructor and then copies the
 * schema's properties onto it. Searches go through the model's own `FoodMatcher`, which calls back
 * into `getLocalName` and `getSynonymsArray` and caches what they return.
 */
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { emptyText } from '../properties';
import { type Stored } from '../recordTypes';
import { FoodMatcher } from './FoodMatcher';
import { type FoodGroup, type FoodTag } from './foodRecords';

/** The common base of the foods that are offered when a meal is recorded. */
export abstract class FoodItemSuper {
  rules: string[] = [];
  name?: string | null;

  getLocalName(): string {
    return this.name ?? '';
  }

  setRules(): void {}
}

/** A food of the food database. */
export class FoodItemSchema extends FoodItemSuper {
  static readonly schema = {
    name: 'FoodItemSchema',
    primaryKey: 'id',
    properties: {
      id: 'integer',
      name: 'text?',
      /** All synonyms, joined by ", ". */
      synonyms: 'text?',
      image: 'text?',
      group: 'link<FoodGroupSchema>',
      tags: 'list<FoodTagSchema>',
      substitutes: 'list<integer>',
      description: emptyText,
      allergens: 'list<text?>',
      crossReactions: 'list<text?>',
    },
  } as const satisfies ObjectSchema;

  id: number;
  tags: FoodTag[];
  substitutes: number[];
  description: string;
  allergens: (string | null)[];
  crossReactions: (string | null)[];
  synonyms?: string | null;
  image?: string | null;
  group?: FoodGroup | null;
  /**
   * Holds just a reference to this food until the first search, so it can be created before the
   * name is assigned. Assign the synonyms before that search too: the matcher reads them again
   * only when the name changes.
   */
  readonly #matcher = new FoodMatcher(this);

  constructor(values: Pick<FoodItemSchema, 'id' | 'tags' | 'substitutes' | 'description' | 'allergens' | 'crossReactions'>) {
    super();
    this.id = values.id;
    this.tags = values.tags;
    this.substitutes = values.substitutes;
    this.description = values.description;
    this.allergens = values.allergens;
    this.crossReactions = values.crossReactions;
  }

  getId(): number {
    return this.id;
  }

  isFoodItemCustom(): boolean {
    return false;
  }

  getSynonymsArray(): string[] {
    // "Obst, Apfel" gives two synonyms. Empty text has to be caught first, because splitting it
    // would give one empty synonym.
    return this.synonyms ? this.synonyms.split(', ') : [];
  }

  getActiveRules(): FoodTag[] {
    return this.tags;
  }

  searchedText(): string {
    return this.#matcher.searchedText();
  }

  matchingSynonym(query: string): string | undefined {
    return this.#matcher.text(query);
  }

  matchingPriority(query: string): number | undefined {
    return this.#matcher.rank(query);
  }
}

const propertyNames = Object.keys(FoodItemSchema.schema.properties) as (keyof typeof FoodItemSchema.schema.properties)[];

/** The model shares the lists and the group of the stored record, so it is only valid as long as that record exists. */
export function mapRealmFoodItemSchemaToFoodItem(stored: Stored<'FoodItemSchema'>): FoodItemSchema {
  // The constructor doesn't set `name`, `synonyms`, `image` and `group`; they arrive with this
  // copy, which follows the schema's property names.
  return Object.assign(new FoodItemSchema(stored), Object.fromEntries(propertyNames.map((name) => [name, stored[name]])));
}
