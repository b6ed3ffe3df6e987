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
  const recipes = queries.flatMap(({ data }) => (data && data.isTolerated !== false ? data : []));
  // One recipe that can't be loaded, for example because it was deleted, must not hide the others, not even while it is requested again.
  const isLoading = queries.some(({ isPending, failureCount }) => isPending && (failureCount === 0 || recipes.length === 0));
  return { recipes, isLoading, retry: isLoading || recipes.length > 0 ? undefined : getRetryHandler(...queries) };
}
