/*
 * Supplies the paginated recipes of a category tab or of a subcategory. Both exported hooks hand a
 * cache word, an id and request parameters to useFilteredRecipes, which puts the user's filters
 * into the query key as well as the request, so that changed filters lead to a different cache
 * entry. Paging is left to useRecipePages, and the recipes of each loaded page are also copied
 * into the cache of single recipes.
 */
import { useQueryClient } from '@tanstack/react-query';

import { getRecipes, type V2Recipe } from '../../../Api';
import { useTolerance } from '../../../Diet';
import {
  ALL_CATEGORY_ID,
  CATEGORY_RECIPES_KEY,
  filterQuery,
  RECIPE_PAGINATION_LIMIT,
  seedDetails,
  SUBCATEGORY_RECIPES_KEY,
} from '../model/recipeLists';
import { useRecipePages } from './useRecipePages';

interface List {
  word: string;
  /**
   * While this is undefined, the list stays disabled and requests nothing.
   */
  id: number | undefined;
  parameters: { categoryId?: number; subcategoryId?: number };
  searchTerm?: string;
}

/** Recipe lists are loaded only when the user's filters are known, so that no list is unfiltered. */
function useFilteredRecipes({ word, id, parameters, searchTerm = '' }: List) {
  const client = useQueryClient();
  const { data: filters } = useTolerance();
  return useRecipePages<V2Recipe>({
    queryKey: [word, id, filters, searchTerm],
    enabled: id !== undefined && filters !== undefined,
    getPage: (diet, nextPageUrl, signal) =>
      getRecipes(diet, { ...parameters, ...filterQuery(filters), searchTerm, limit: RECIPE_PAGINATION_LIMIT, nextPageUrl }, signal),
    onPage: (recipes) => seedDetails(client, recipes),
  });
}

/** The recipes of a tab. */
export function useRecipeList({ sectionCategoryId, searchTerm }: { sectionCategoryId: number | undefined; searchTerm: string }) {
  // The tab with all recipes keeps -1 as the id in its key but sends categoryId undefined.
  const { items, isSuccess, ...paging } = useFilteredRecipes({
    word: CATEGORY_RECIPES_KEY,
    id: sectionCategoryId,
    parameters: { categoryId: sectionCategoryId === ALL_CATEGORY_ID ? undefined : sectionCategoryId },
    searchTerm,
  });
  return {
    ...paging,
    recipesFromCategory: items,
    recipesFromCategorySuccess: isSuccess,
  };
}

export function useSubcategoryRecipes({ subcategoryId }: { subcategoryId: number }) {
  const { items, ...list } = useFilteredRecipes({ word: SUBCATEGORY_RECIPES_KEY, id: subcategoryId, parameters: { subcategoryId } });
  return { ...list, recipes: items };
}
