import { fireEvent } from '@kelvo/analytics';
import { useEffect, useState } from 'react';

import { getRecipeFilters, postRecipeFilters, type RecipeFilterCategories } from '../../../Api';
import { useDietChange, useTolerance } from '../../../Diet';
import { getRetryHandler } from '../../../UI/loading';
import { useError } from '../../TwoFactorAuthentication';
import { activeIds, changedTypes, type RecipeFilterType, withChanges } from '../model/recipeFilters';

/**
 * The user's recipe filters, with functions to edit and save them. Each component that uses this hook has its own unsaved edits. The
 * filters are refetched when `isDue` becomes true.
 */
export function useRecipeFilters(isDue = false) {
  const { captureError } = useError();
  const changeDiet = useDietChange();
  const tolerance = useTolerance();
  const { isLoading, refetch } = tolerance;
  const { original, filters, updateFilters, endEdits } = useEdits(tolerance.data);

  useEffect(() => {
    if (isDue) {
      void refetch();
    }
  }, [isDue, refetch]);

  const save = async (filter_category: RecipeFilterType, active_options: readonly number[]) => {
    await postRecipeFilters({ filter_category, active_options });
    void fireEvent({ name: 'apply_recipe_filters' });
  };

  /** Rejects when the server refuses one of the changed categories. The others are saved nevertheless. */
  const saveFilters = async () => {
    if (!original || !filters || changedTypes(original, filters).length === 0) {
      return;
    }
    try {
      await changeDiet(async () => {
        const { data: latest } = await getRecipeFilters();
        const wanted = withChanges(latest, original, filters);
        const outcomes = await Promise.allSettled(changedTypes(latest, wanted).map((type) => save(type, activeIds(wanted[type]))));
        const refusal = outcomes.find(({ status }) => status === 'rejected');
        if (refusal) {
          throw (refusal as PromiseRejectedResult).reason;
        }
      });
    } catch (error) {
      captureError({ error, showToast: true });
      throw error;
    } finally {
      endEdits(); // even after an error, some changes may be saved: only the server knows
    }
  };
  const retryFilters = getRetryHandler({ ...tolerance, data: filters });
  return { filters, updateFilters, saveFilters, refetchFilters: refetch, isLoadingFilters: isLoading, retryFilters };
}

interface Edits {
  before?: RecipeFilterCategories;
  after?: RecipeFilterCategories;
}

/** Keeps the user's unsaved changes while the filters are refetched, and applies them to the new ones. */
function useEdits(latest?: RecipeFilterCategories) {
  const [edits, setEdits] = useState<Edits>({});
  const { before, after } = edits;
  const original = latest ?? before;
  return {
    original,
    filters: latest && after ? withChanges(latest, before, after) : (latest ?? after),
    updateFilters: (changed: RecipeFilterCategories) => {
      setEdits({ before: original, after: changed });
    },
    endEdits: () => {
      setEdits({});
    },
  };
}
