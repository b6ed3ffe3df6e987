/*
 * Runs two queries in sequence: the first loads the ingredient, and the food name in its answer
 * enables the second, which looks up recipes for that name and the diet version. Their states are
 * merged into one loading flag and one retry handler.
 */
import { useQuery } from '@tanstack/react-query';

import { getIngredientDetails, getSuggestedRecipes } from '../../../Api';
import { useDiet } from '../../../Diet';
import { getRetryHandler } from '../../../UI/loading';

/** The food for an ingredient, and the recipes that contain a food with the same name. */
export function useIngredientDetailsScreen(ingredientId: number) {
  const diet = useDiet();
  const details = useQuery({
    queryKey: ['getIngredientDetails', ingredientId],
    queryFn: async () => (await getIngredientDetails(ingredientId)).data,
    meta: { isReported: true },
  });
  // An empty name keeps the second query disabled, and a disabled query without data stays
  // pending. `isLoading` therefore tests the name too, or it would never become false.
  const foodName = details.data?.foodItem?.name ?? '';
  const suggestions = useQuery({
    queryKey: ['getSuggestedRecipes', diet.version, foodName],
    queryFn: async () => (await getSuggestedRecipes(diet.version, foodName)).data.results,
    enabled: foodName !== '' && diet.isAwaited,
    meta: { isReported: true },
  });
  return {
    ingredientId,
    ingredientDetails: details.data,
    suggestedRecipes: suggestions.data,
    isLoading: details.isPending || (foodName !== '' && suggestions.isPending),
    retry: getRetryHandler(details, suggestions),
  };
}
