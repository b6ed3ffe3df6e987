import { useMutation, useQueryClient } from '@tanstack/react-query';

import { getRecipeFavorites, updateFavoriteByRecipeId, type V2RecipeFavorite } from '../../../Api';
import { useError } from '../../TwoFactorAuthentication';
import { ALL_CATEGORY_ID, CATEGORY_RECIPE_FAVORITES_KEY, markFavorite, RECIPE_PAGINATION_LIMIT, seedDetails } from '../model/recipeLists';
import { useCategories } from './useCategories';
import { useRecipePages } from './useRecipePages';

/** Adds or removes a favourite. The heart changes only after the server has saved it. */
export function useFavoriteToggle() {
  const client = useQueryClient();
  const { captureError } = useError();
  const { mutate } = useMutation({
    mutationFn: async (change: { recipeId: number; isFavorite: boolean }) => (await updateFavoriteByRecipeId(change)).data,
    onSuccess: (answer) => {
      void markFavorite(client, answer);
    },
    onError: (error) => captureError({ error, showToast: true }),
  });
  return { updateFavorite: mutate };
}

/** The favourites of one tab. The user's filters are not applied to them. */
export function useFavorites({ categoryIndex, searchTerm }: { categoryIndex: number; searchTerm: string }) {
  const client = useQueryClient();
  const { sectionCategoryId, categories, categoryRoutes, categoriesLoading, retryCategories } = useCategories({
    categoryIndex,
    showAll: true,
  });
  const { items, pages, isFetching, retry } = useRecipePages<V2RecipeFavorite>({
    queryKey: [CATEGORY_RECIPE_FAVORITES_KEY, sectionCategoryId, undefined, searchTerm],
    enabled: sectionCategoryId !== undefined,
    getPage: (_diet, nextPageUrl, signal) =>
      getRecipeFavorites(
        {
          categoryId: sectionCategoryId === ALL_CATEGORY_ID ? undefined : sectionCategoryId,
          limit: RECIPE_PAGINATION_LIMIT,
          searchTerm,
          nextPageUrl,
        },
        signal,
      ),
    // The cached details of a recipe may be older than the allergy warnings in this list.
    onPage: (favorites) =>
      seedDetails(
        client,
        favorites.map(({ recipe, is_favourite }) => ({ ...recipe, is_favourite })),
      ),
  });
  return {
    categories,
    categoryRoutes,
    categoriesLoading,
    favorites: items,
    pages,
    favoritesLoading: isFetching,
    retry: retry ?? retryCategories,
  };
}
