import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { getRecipeCategories, type V2RecipeCategory } from '../../../Api';
import { useFormatMessage } from '../../../Language';
import { hasFirstLoadFailed, getRetryHandler } from '../../../UI/loading';
import { ALL_CATEGORY_ID, CATEGORIES_KEY } from '../model/recipeLists';

export interface CategoryWithChildren extends V2RecipeCategory {
  children: V2RecipeCategory[];
}

interface CategoryRoute {
  /** The category's id as text. */
  key: string;
  title: string;
}

const categoryTree = (all: readonly V2RecipeCategory[]): CategoryWithChildren[] =>
  all
    .filter(({ parent }) => parent === null)
    .map((category) => ({ ...category, children: all.filter(({ parent }) => parent === category.id) }));

interface CategoryTabs {
  categoryIndex: number;
  /** Adds a tab with all recipes before the others. */
  showAll: boolean;
}

/** The category tabs of a recipe list. All screens share them. They are loaded when a screen calls `refetchCategories`. */
export function useCategories({ categoryIndex, showAll }: CategoryTabs) {
  const formatMessage = useFormatMessage();
  const query = useQuery({
    queryKey: [CATEGORIES_KEY],
    queryFn: async () => (await getRecipeCategories()).data.results,
    enabled: hasFirstLoadFailed, // retries automatically after a failed first load; otherwise the screen calls `refetch`
    meta: { isReported: true },
  });
  const { data, isLoading, isSuccess, refetch } = query;
  const categories = useMemo(() => data && categoryTree(data), [data]);
  const all = formatMessage({ id: 'recipes.mainpage.allcategory', defaultMessage: 'All' });
  const categoryRoutes: CategoryRoute[] = [...(showAll ? [{ id: ALL_CATEGORY_ID, name: all }] : []), ...(categories ?? [])].map(
    ({ id, name }) => ({ key: String(id), title: name.toUpperCase() }),
  );
  const route = categoryRoutes[categoryIndex];
  return {
    categories,
    categoryRoutes,
    sectionCategoryId: route && Number(route.key),
    categoriesLoading: isLoading,
    retryCategories: getRetryHandler(query),
    categoriesSuccess: isSuccess,
    refetchCategories: refetch,
  };
}
