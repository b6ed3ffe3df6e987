import { readFileSync } from 'node:fs';
import path from 'node:path';

import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Reader } from '../http/reader';
import { mediaAddress, mediaFolder } from '../media';
import { categoryIdsOf } from './categories';
import { favouritesOf } from './favourites';
import { avoidedBy, toleratedBy } from './filters';
import { lists } from './lists';
import { type Recipe } from './recipeFile';
import { recipeByName } from './recipes';

/** By the name of the recipe. Generated together with the pictures. */
const blurhashes = JSON.parse(readFileSync(path.join(mediaFolder, 'recipes/blurhashes.json'), 'utf8')) as Record<string, string>;

const pictureOf = (name: string, { origin }: Reader) => mediaAddress(origin, `recipes/${name}.jpg`);
/** The id of an ingredient is the id of its recipe times this number, plus its position in the recipe, counted from 1. */
const INGREDIENTS = 100;
export const ingredientPlace = (id: number) => ({ recipe: Math.floor(id / INGREDIENTS), place: (id % INGREDIENTS) - 1 });

/** A recipe as the app shows it in lists and by itself. */
function recipeRecord(recipe: Recipe, isFavourite: boolean, reader: Reader) {
  const { language } = reader;
  const { id, name, title, kind, yields, workTime, cookingTime, ingredients, preparation, tips } = recipe;
  return {
    id,
    name: title[language],
    image: pictureOf(name, reader),
    imageBlurhash: blurhashes[name] ?? '',
    workTime,
    cookingTime,
    portions: yields[language],
    ingredients: ingredients.map(({ text, food }, index) => ({
      id: id * INGREDIENTS + index + 1,
      name: text[language],
      foodItem: food?.id ?? null,
    })),
    preparation: preparation[language],
    tips: tips[language],
    is_favourite: isFavourite,
    ...categoryIdsOf(kind),
  };
}

/** The recipes for this user. Favourites and links may lead to some that lists hide: `avoided` and `isTolerated` let the app warn. */
export function recipeRecords(context: ServerContext, account: Account, recipes: readonly Recipe[], reader: Reader) {
  const favourites = new Set(favouritesOf(context, account));
  const [avoidedIn, isTolerated] = [avoidedBy(context, account), toleratedBy(context, account)];
  return recipes.map((recipe) => ({
    ...recipeRecord(recipe, favourites.has(recipe.id), reader),
    avoided: avoidedIn(recipe).map((texts) => texts[reader.language]),
    isTolerated: isTolerated(recipe),
  }));
}

/** The lists of recipes that articles link to, without the recipes that the user must avoid. */
export function listRecords(context: ServerContext, account: Account, reader: Reader) {
  const isTolerated = toleratedBy(context, account);
  return Object.values(lists).map(({ id, recipes, [reader.language]: name }) => {
    const shown = recipes.flatMap((one) => recipeByName(one) ?? []).filter(isTolerated);
    return {
      id,
      name,
      image: pictureOf(shown[0]?.name ?? recipes[0] ?? '', reader),
      published: true,
      recipes: shown.map((recipe) => recipe.id),
    };
  });
}
