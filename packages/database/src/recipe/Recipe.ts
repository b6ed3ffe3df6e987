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

type RecipeValues = Omit<PlainValues<typeof schema>, 'ingredients'> & { ingredients: RecipeIngredient[] };

/** Recipes are read from the server; the database only keeps the type, because meals can point to one. */
export class Recipe extends classWith<RecipeValues>() {
  static readonly schema = schema;

  constructor(values: Omit<RecipeValues, 'ingredients'> & { ingredients?: RecipeIngredient[] | null }) {
    super();
    Object.assign(this, values, { ingredients: values.ingredients ?? [] });
  }
}

export class RecipeCategory extends recordClass(
  {
    name: 'RecipeCategory',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text', image: 'text?', isDeleted: no, order: 'integer' },
  },
  () => ({ image: '', isDeleted: false }),
) {}

export class RecipeSubcategory extends recordClass(
  {
    name: 'RecipeSubcategory',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text', parent: 'link<RecipeCategory>', order: 'integer', isDeleted: no },
  },
  () => ({ isDeleted: false }),
) {}

const copyRecipe = copierOf(schema);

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

/** The recipe as a meal refers to it: only the ingredients that the food database knows. */
export function mapV2RecipeToRealmRecipe<Source extends ServerRecipe>(recipe: Source) {
  const known = (recipe.ingredients ?? []).flatMap(({ name, foodItem }) => (typeof foodItem === 'number' ? [{ name, foodItem }] : []));
  return { ...recipe, ingredients: known, totalTime: recipe.cookingTime + recipe.workTime };
}
