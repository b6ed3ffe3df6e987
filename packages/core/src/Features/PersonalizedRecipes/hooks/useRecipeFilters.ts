import { fireEvent } from '@kelvo/analytics';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { getRecipeFilters, postRecipeFilters, type RecipeFilterCategories } from '../../../Api';
import { useError } from '../../TwoFactorAuthentication';
import { activeIds, filterTypes, shouldUpdateFilters } from '../model/recipeFilters';

/** The lists of a page all ask for the filters when they are shown. */
const FRESH_MS = 30_000;

/**
 * What the user tolerates. All users of the hook share the server's answer, and each has its own edits, which the next answer
 * replaces. The filters are asked for again when `isDue` becomes true.
 */
export function useRecipeFilters(isDue = false) {
  const { captureError } = useError();
  const { data, isLoading, isError, refetch } = useQuery({
    queryKey: ['getRecipeFilters'],
    queryFn: async () => (await getRecipeFilters()).data,
    staleTime: FRESH_MS,
    meta: { isReported: true },
  });
  const [edit, updateFilters] = useEdits(data);

  useEffect(() => {
    if (isDue) {
      void refetch();
    }
  }, [isDue, refetch]);

  const save = async (filter_category: (typeof filterTypes)[number], active_options: readonly number[]) => {
    try {
      await postRecipeFilters({ filter_category, active_options });
    } catch (error) {
      captureError({ error, showToast: true });
      throw error;
    }
    void fireEvent({ name: 'apply_recipe_filters' });
  };

  /** Fails when the server refuses one of the changed categories. The others are saved. */
  const saveFilters = async () => {
    const saves = filterTypes.flatMap((filterType) => {
      const options = edit?.[filterType];
      const activeFilterOptionIds = options && activeIds(options);
      return activeFilterOptionIds && shouldUpdateFilters({ initialFilters: data, filterType, activeFilterOptionIds })
        ? [save(filterType, activeFilterOptionIds)]
        : [];
    });
    const outcomes = await Promise.allSettled(saves);
    if (outcomes.length > 0) {
      // Only now: an answer from before could lack what was saved last.
      void refetch().then(({ isSuccess }) => isSuccess && updateFilters(undefined));
    }
    const refusal = outcomes.find(({ status }) => status === 'rejected');
    if (refusal) {
      throw (refusal as PromiseRejectedResult).reason;
    }
  };
  return { filters: edit, updateFilters, saveFilters, refetchFilters: refetch, isLoadingFilters: isLoading, isError };
}

/** A working copy that lasts until the original changes, or until it is given up. */
function useEdits(original?: RecipeFilterCategories) {
  const [edit, setEdit] = useState<{ original?: RecipeFilterCategories; filters?: RecipeFilterCategories }>({});
  const filters = (edit.original === original && edit.filters) || original;
  return [filters, (changed?: RecipeFilterCategories) => setEdit({ original, filters: changed })] as const;
}
