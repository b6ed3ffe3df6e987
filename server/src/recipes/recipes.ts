import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { type Recipe, readRecipe } from './recipeFile';

const FOLDER = path.join(import.meta.dirname, 'texts');

export const recipes: readonly Recipe[] = readdirSync(FOLDER)
  .map((file) => readRecipe(path.parse(file).name, readFileSync(path.join(FOLDER, file), 'utf8')))
  .sort((a, b) => a.id - b.id);

const byId = new Map(recipes.map((recipe) => [recipe.id, recipe]));
const byName = new Map(recipes.map((recipe) => [recipe.name, recipe]));

export const recipeById = (id: number) => byId.get(id);
export const recipeByName = (name: string) => byName.get(name);
