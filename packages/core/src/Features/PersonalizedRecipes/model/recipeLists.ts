import { type InfiniteData, type QueryClient, type QueryKey } from '@tanstack/react-query';

import {
  type ChangedFavorite,
  type RecipeFilterCategories,
  type RecipeFilterQuery,
  type RecipeResultsPage,
  type V2Recipe,
  type V2RecipeFavorite,
} from '../../../Api';
import { recipeDetails } from '../recipeDetails';
import { reduceFilters, RecipeFilterType } from './recipeFilters';

/** The id of the tab with all recipes, which is not a category on the server. */
export const ALL_CATEGORY_ID = -1;
export const RECIPE_PAGINATION_LIMIT = 10;

/** The first elements of the query keys. */
export const CATEGORIES_KEY = 'CATEGORIES_KEY';
export const CATEGORY_RECIPES_KEY = 'CATEGORY_RECIPES_KEY';
export const SUBCATEGORY_RECIPES_KEY = 'SUBCATEGORY_RECIPES_KEY';
export const CATEGORY_RECIPE_FAVORITES_KEY = 'CATEGORY_RECIPE_FAVORITES_KEY';

const recipeLists = [CATEGORY_RECIPES_KEY, SUBCATEGORY_RECIPES_KEY];
const allLists = [...recipeLists, CATEGORY_RECIPE_FAVORITES_KEY];

export const filterQuery = (filters: RecipeFilterCategories = {}): RecipeFilterQuery => ({
  allergens: reduceFilters(filters[RecipeFilterType.allergies]),
  intolerances: reduceFilters(filters[RecipeFilterType.intolerances]),
  others: reduceFilters(filters[RecipeFilterType.other]),
  time_effort: reduceFilters(filters[RecipeFilterType.preparationTime]),
});

/** Caches the recipes of a list as details, so that a recipe is visible immediately after opening while the rest of it is loading. */
export function seedDetails(client: QueryClient, recipes: readonly V2Recipe[]): void {
  for (const recipe of recipes) {
    client.setQueryData(recipeDetails(recipe.id).queryKey, (known) => ({ ...known, ...recipe }));
  }
}

type Pages<Item> = InfiniteData<RecipeResultsPage<Item>>;

function changeItems<Item>(client: QueryClient, word: string, change: (item: Item) => Item): void {
  client.setQueriesData<Pages<Item>>(
    { queryKey: [word] },
    (known) => known && { ...known, pages: known.pages.map((page) => ({ ...page, results: page.results.map(change) })) },
  );
}

/** Updates the favourite mark in every cached copy of the recipe. */
export async function markFavorite(client: QueryClient, { is_favourite, recipe: { id } }: ChangedFavorite): Promise<void> {
  client.setQueryData(recipeDetails(id).queryKey, (known) => known && { ...known, is_favourite });
  for (const word of recipeLists) {
    changeItems<V2Recipe>(client, word, (recipe) => (recipe.id === id ? { ...recipe, is_favourite } : recipe));
  }
  changeItems<V2RecipeFavorite>(client, CATEGORY_RECIPE_FAVORITES_KEY, (favorite) =>
    favorite.recipe.id === id ? { ...favorite, is_favourite } : favorite,
  );
  // A list that is still loading may arrive with the old mark, so it is requested again.
  const isList = (queryKey: QueryKey) => allLists.some((word) => word === queryKey[0]);
  const running = client.getQueryCache().findAll({ fetchStatus: 'fetching', predicate: ({ queryKey }) => isList(queryKey) });
  await Promise.all(running.map((query) => client.cancelQueries({ queryKey: query.queryKey, exact: true })));
  await client.refetchQueries({ type: 'active', predicate: (query) => running.includes(query) });
}
