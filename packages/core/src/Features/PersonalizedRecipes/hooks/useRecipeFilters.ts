import { fireEvent } from '@kelvo/analytics';
import { useEffect, useState } from 'react';

import { postRecipeFilters, type RecipeFilterCategories } from '../../../Api';
import { useDietChange, useTolerance } from '../../../Diet';
import { retryOfMissing } from '../../../UI/loading';
import { useError } from '../../TwoFactorAuthentication';
import { activeIds, filterTypes, shouldUpdateFilters } from '../model/recipeFilters';

/**
 * What the user tolerates, and a way to change it. Each user of the hook has its own edits, which the server's next answer replaces. The
 * filters are asked for again when `isDue` becomes true.
 */
export function useRecipeFilters(isDue = false) {
  const { captureError } = useError();
  const changeDiet = useDietChange();
  const tolerance = useTolerance();
  const { isLoading, refetch } = tolerance;
  const { original, filters, updateFilters } = useEdits(tolerance.data);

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
    const changed = filterTypes.flatMap((filterType) => {
      const options = filters?.[filterType];
      const activeFilterOptionIds = options && activeIds(options);
      return activeFilterOptionIds && shouldUpdateFilters({ initialFilters: original, filterType, activeFilterOptionIds })
        ? [{ filterType, activeFilterOptionIds }]
        : [];
    });
    if (changed.length === 0) {
      return;
    }
    const outcomes = await changeDiet(() =>
      Promise.allSettled(changed.map(({ filterType, activeFilterOptionIds }) => save(filterType, activeFilterOptionIds))),
    );
    const refusal = outcomes.find(({ status }) => status === 'rejected');
    if (refusal) {
      throw (refusal as PromiseRejectedResult).reason;
    }
  };
  const retryFilters = retryOfMissing({ ...tolerance, data: filters });
  return { filters, updateFilters, saveFilters, refetchFilters: refetch, isLoadingFilters: isLoading, retryFilters };
}

/** A working copy that lasts until the original is another one. While that is on its way, the copy and its old original stay. */
function useEdits(latest?: RecipeFilterCategories) {
  const [edit, setEdit] = useState<{ original?: RecipeFilterCategories; filters?: RecipeFilterCategories }>({});
  const isCurrent = latest === undefined || edit.original === latest;
  const original = isCurrent ? edit.original : latest;
  return {
    original,
    filters: (isCurrent && edit.filters) || original,
    updateFilters: (filters: RecipeFilterCategories) => {
      setEdit({ original, filters });
    },
  };
}
