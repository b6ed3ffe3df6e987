import { fireEvent } from '@kelvo/analytics';
import { useEffect, useState } from 'react';

import { getRecipeFilters, postRecipeFilters, type RecipeFilterCategories } from '../../../Api';
import { useDietChange, useTolerance } from '../../../Diet';
import { retryOfMissing } from '../../../UI/loading';
import { useError } from '../../TwoFactorAuthentication';
import { activeIds, changedTypes, type RecipeFilterType, withChanges } from '../model/recipeFilters';

/**
 * What the user tolerates, and a way to change it. Each user of the hook has its own edits. The filters are asked for again when `isDue`
 * becomes true.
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

  /** Fails when the server refuses one of the changed categories. The others are saved. */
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
      endEdits(); // some may be saved, also when no answer came: only the server knows
    }
  };
  const retryFilters = retryOfMissing({ ...tolerance, data: filters });
  return { filters, updateFilters, saveFilters, refetchFilters: refetch, isLoadingFilters: isLoading, retryFilters };
}

interface Edits {
  before?: RecipeFilterCategories;
  after?: RecipeFilterCategories;
}

/** What the user has changed goes with whatever the server says meanwhile, and stays while that is on its way. */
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
