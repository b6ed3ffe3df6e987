import { useQuery } from '@tanstack/react-query';
import { useDispatch } from 'react-redux';

import { getRecipeFilters } from '../Api';
import { filtersHeard } from './dietSlice';
import { useDiet } from './useDiet';

/** The lists of a page all ask when they are shown. */
const FRESH_MS = 30_000;

/** What the user tolerates: the server puts it together from the questionnaire and the filters of his recipes. All share its answer. */
export function useTolerance() {
  const diet = useDiet();
  const dispatch = useDispatch();
  return useQuery({
    queryKey: ['getRecipeFilters', diet.version],
    queryFn: async () => {
      const { data } = await getRecipeFilters();
      dispatch(filtersHeard(data));
      return data;
    },
    enabled: diet.isAwaited,
    staleTime: FRESH_MS,
    meta: { isReported: true },
  });
}
