import { useQuery } from '@tanstack/react-query';
import { useDispatch } from 'react-redux';

import { getRecipeFilters, type RecipeFilterCategories } from '../Api';
import { avoidedTags } from './avoidedTags';
import { dietChanged } from './dietSlice';
import { useDiet } from './useDiet';

/** The lists of a page all ask when they are shown. */
const FRESH_MS = 30_000;

const isSame = (one: ReadonlySet<number>, other: ReadonlySet<number>) => one.size === other.size && [...one].every((id) => other.has(id));

/** What the user tolerates: the server puts it together from the questionnaire and the filters of his recipes. All share its answer. */
export function useTolerance() {
  const diet = useDiet();
  const dispatch = useDispatch();
  return useQuery({
    queryKey: ['getRecipeFilters', diet.version],
    queryFn: async ({ client, queryKey }) => {
      const { data } = await getRecipeFilters();
      const known = client.getQueryData<RecipeFilterCategories>(queryKey);
      if (known && !isSame(avoidedTags(known), avoidedTags(data))) {
        dispatch(dietChanged()); // on another device
      }
      return data;
    },
    enabled: diet.isAwaited,
    staleTime: FRESH_MS,
    meta: { isReported: true },
  });
}
