import { useQuery } from '@tanstack/react-query';
import { useDispatch } from 'react-redux';

import { getRecipeFilters } from '../Api';
import { recipeFiltersReceived } from './dietSlice';
import { useDiet } from './useDiet';

/** All lists of a page request the filters when they are shown, and share one response for this time. */
const FRESH_MS = 30_000;

/** What the user tolerates: the recipe filters, which the server derives from the questionnaire and from the user's own selection. */
export function useTolerance() {
  const diet = useDiet();
  const dispatch = useDispatch();
  return useQuery({
    queryKey: ['getRecipeFilters', diet.version],
    queryFn: async () => {
      const { data } = await getRecipeFilters();
      dispatch(recipeFiltersReceived(data));
      return data;
    },
    enabled: diet.isAwaited,
    staleTime: FRESH_MS,
    meta: { isReported: true },
  });
}
