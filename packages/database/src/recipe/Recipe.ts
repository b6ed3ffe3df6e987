/*
 * Describes recipes and their categories for the database, and converts a recipe between its
 * stored form and the form that the app works with. The two forms differ in `ingredients`: one
 * JSON text in a stored record, an array of objects elsewhere. One mapper reads stored records,
 * the other prepares recipes from the server for a meal. Both work out `totalTime` again from the
 * two partial times instead of relying on a given total.
 */
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { no } from '../properties';
import { classWith, copierOf, recordClass, type PlainValues } from '../recordClass';
import { type Stored } from '../recordTypes';

interface RecipeIngredient {
  name: string;
  foodItem: number;
}

const schema = {
  name: 'Recipe',
  primaryKey: 'id',
  properties: {
    id: 'integer',
    name: 'text',
    preparation: 'text',
    portions: 'text',
    introduction: 'text',
    image: 'text',
    category: 'integer',
    subcategory: 'integer',
    difficulty: 'integer',
    cookingTime: 'integer',
    workTime: 'integer',
    totalTime: 'integer',
    /** As JSON. */
    ingredients: 'text',
    eggFree: 'boolean',
    fiberRich: 'boolean',
    fructoseFree: 'boolean',
    glutenFree: 'boolean',
    lactoseFree: 'boolean',
    lowFodmap: 'boolean',
    lowHistamine: 'boolean',
    milkFree: 'boolean',
    vegan: 'boolean',
    vegetarian: 'boolean',
    published: no,
  },
} as const satisfies ObjectSchema;

/**
 * `PlainValues` would make `ingredients` a string, as in the schema, so it is taken out and
 * declared again as the parsed array.
 */
type RecipeValues = Omit<PlainValues<typeof schema>, 'ingredients'> & { ingredients: RecipeIngredient[] };

/** The app loads recipes from the server and doesn't store them. The record type remains because meals can link to a recipe. */
export class Recipe extends classWith<RecipeValues>() {
  static readonly schema = schema;

  constructor(values: Omit<RecipeValues, 'ingredients'> & { ingredients?: RecipeIngredient[] | null }) {
    super();
    // The last object wins in `Object.assign`, so a missing or `null` list ends up as an empty
    // array.
    Object.assign(this, values, { ingredients: values.ingredients ?? [] });
  }
}

/**
 * An omitted `image` becomes '' and an omitted `isDeleted` becomes false, also when a stored
 * record is updated. An explicit `null` image is kept, because only `undefined` counts as not
 * given.
 */
export class RecipeCategory extends recordClass(
  {
    name: 'RecipeCategory',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text', image: 'text?', isDeleted: no, order: 'integer' },
  },
  () => ({ image: '', isDeleted: false }),
) {}

/**
 * `parent` has no default, so an update that omits it leaves the stored link as it is.
 */
export class RecipeSubcategory extends recordClass(
  {
    name: 'RecipeSubcategory',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text', parent: 'link<RecipeCategory>', order: 'integer', isDeleted: no },
  },
  () => ({ isDeleted: false }),
) {}

const copyRecipe = copierOf(schema);

/**
 * The spread must come first, because the two properties after it replace copied values. A missing
 * or empty text gives an empty list without reaching `JSON.parse`, which would throw on empty
 * text.
 */
export function mapRealmRecipeToRecipe(stored: Stored<'Recipe'>): RecipeValues {
  return {
    ...copyRecipe(stored),
    ingredients: stored.ingredients ? (JSON.parse(stored.ingredients) as RecipeIngredient[]) : [],
    totalTime: stored.cookingTime + stored.workTime,
  };
}

interface ServerRecipe {
  cookingTime: number;
  workTime: number;
  ingredients?: readonly { name: string; foodItem?: number | null }[] | null;
}

/** Converts a recipe for use in a meal: only ingredients that are in the food database remain. */
export function mapV2RecipeToRealmRecipe<Source extends ServerRecipe>(recipe: Source) {
  // The check is for a number, not for truthiness, so an id of 0 would stay. From Rice with
  // `foodItem` 12 and Salt with `null`, only Rice remains.
  const known = (recipe.ingredients ?? []).flatMap(({ name, foodItem }) => (typeof foodItem === 'number' ? [{ name, foodItem }] : []));
  return { ...recipe, ingredients: known, totalTime: recipe.cookingTime + recipe.workTime };
}
