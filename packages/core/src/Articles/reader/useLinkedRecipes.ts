import { useQueries } from '@tanstack/react-query';

import { useDiet } from '../../Diet';
import { recipeDetails } from '../../Features/PersonalizedRecipes';
import { getRetryHandler } from '../../UI/loading';

/** The recipes that a chapter links to, without those that the user must not eat. */
export function useLinkedRecipes(ids: readonly number[]) {
  const diet = useDiet();
  const queries = useQueries({
    queries: ids.map((id) => {
      const { queryKey, queryFn } = recipeDetails(id);
      return { queryKey: [...queryKey, diet.version], queryFn, enabled: diet.isAwaited };
    }),
  });
  return {
    recipes: queries.flatMap(({ data }) => (data && data.isTolerated !== false ? data : [])),
    isLoading: queries.some(({ isPending, isError }) => isPending && !isError),
    retry: getRetryHandler(...queries),
  };
}
