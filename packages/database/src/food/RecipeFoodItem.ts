/*
 * Reads foods of the stored type `FoodItem`, which have German and English names and one boolean
 * column per rule. The mapping function copies a record's columns onto a model, and the model then
 * picks its name and synonyms by the current app locale at each call. Searches are delegated to a
 * `FoodMatcher`, but deleted foods are held back before their match or rank is asked for.
 */
import { getCurrentAppLocale } from '@kelvo/app-config/locale';
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { type Stored } from '../recordTypes';
import { FoodMatcher } from './FoodMatcher';

/**
 * Each key must equal a column name of the schema below, because `getActiveRules` reads the
 * model's properties by these keys. `R2_lactose_comment` and similar columns hold text and are
 * therefore not rules.
 */
const ruleKeys = [
  'R1_gluten',
  'R2_lactose',
  'R3_lactose_carbs',
  'R4_fructose',
  'R5_onions',
  'R6_cabbage',
  'R7_stonefruit',
  'R8_pomes',
  'R9_pulses',
  'R10_polyols',
  'R11_caffeine',
  'R12_alcohol',
  'R13_softdrinks',
  'R14_chewinggum',
  'R15_driedfruit',
] as const;
type RuleKey = (typeof ruleKeys)[number];

/**
 * Returns a copy, so a caller that sorts or changes it leaves the shared list intact.
 */
export const getFoodItemRuleKeysEnumValues = (): RuleKey[] => [...ruleKeys];

/** The base of foods that carry their names in two languages. */
export abstract class FoodItemSuperClass {
  rules: string[] = [];
  name?: string | null;
  name_en?: string | null;

  getLocalName(): string {
    const name = this.name ?? '';
    // `||` also replaces an empty English name with the German one, which `??` would not do.
    return getCurrentAppLocale() === 'de' ? name : this.name_en || name;
  }
}

/** The food type of old database files. Today's meals link to `FoodItemSchema`. */
export class RecipeFoodItem extends FoodItemSuperClass {
  static readonly schema = {
    name: 'FoodItem',
    primaryKey: 'id',
    properties: {
      id: 'integer',
      name: 'text',
      name_en: 'text',
      imageUrl: 'text',
      foodItemDescription: 'text?',
      category: 'text',
      rating: 'double?',
      R1_gluten: 'boolean?',
      R2_lactose: 'boolean?',
      R2_lactose_allowed_quantity: 'text?',
      R2_lactose_comment: 'text?',
      R3_lactose_carbs: 'boolean?',
      R4_fructose: 'boolean?',
      R5_onions: 'boolean?',
      R6_cabbage: 'boolean?',
      R7_stonefruit: 'boolean?',
      R8_pomes: 'boolean?',
      R9_pulses: 'boolean?',
      R10_polyols: 'boolean?',
      R11_caffeine: 'boolean?',
      R12_alcohol: 'boolean?',
      R13_softdrinks: 'boolean?',
      R14_chewinggum: 'boolean?',
      R15_driedfruit: 'boolean?',
      adjustment: 'double?',
      Adjustment_comment: 'text?',
      synonyms: 'text?',
      synonyms_en: 'text?',
      /** The ids as JSON. */
      substitutes: 'text?',
      deleted: 'boolean',
    },
  } as const satisfies ObjectSchema;

  id: number;
  synonyms?: string | null;
  synonyms_en?: string | null;
  substitutes?: number[];
  deleted?: boolean;
  readonly #matcher = new FoodMatcher(this);

  constructor({ id }: { id: number }) {
    super();
    this.id = id;
  }

  getId(): number {
    return this.id;
  }

  isFoodItemCustom(): boolean {
    return false;
  }

  getSynonymsArray(): string[] {
    // Unlike the name, missing English synonyms don't fall back to the German ones: the list is
    // then empty.
    const synonyms = getCurrentAppLocale() === 'de' ? this.synonyms : this.synonyms_en;
    return synonyms ? synonyms.split(', ') : [];
  }

  getActiveRules(): RuleKey[] {
    // The rule columns are copied at run time and not declared as fields, hence the reflective
    // read. They are optional, so null and undefined count as inactive.
    return ruleKeys.filter((key) => Reflect.get(this, key) === true);
  }

  setRules(): void {}

  searchedText(): string {
    return this.#matcher.searchedText();
  }

  matchingSynonym(query: string): string | undefined {
    return this.deleted ? undefined : this.#matcher.text(query);
  }

  matchingPriority(query: string): number | undefined {
    return this.deleted ? undefined : this.#matcher.rank(query);
  }
}

const propertyNames = Object.keys(RecipeFoodItem.schema.properties) as (keyof typeof RecipeFoodItem.schema.properties)[];

export function mapRealmFoodItemToFoodItem(stored: Stored<'FoodItem'>): RecipeFoodItem {
  const food = new RecipeFoodItem(stored);
  Object.assign(food, Object.fromEntries(propertyNames.map((name) => [name, stored[name]])));
  // Must follow the copy above, which puts the raw JSON text into `substitutes`. The text "[3,7]"
  // becomes the array [3, 7], null or empty text becomes an empty list, and malformed JSON throws.
  food.substitutes = stored.substitutes ? (JSON.parse(stored.substitutes) as number[]) : [];
  return food;
}
