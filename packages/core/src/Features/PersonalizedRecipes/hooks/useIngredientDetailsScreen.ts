import { useQuery } from '@tanstack/react-query';

import { getIngredientDetails, getSuggestedRecipes } from '../../../Api';

/** The food behind an ingredient, and the recipes with a food of its name. */
export function useIngredientDetailsScreen(ingredientId: number) {
  const details = useQuery({
    queryKey: ['getIngredientDetails', ingredientId],
    queryFn: async () => (await getIngredientDetails(ingredientId)).data,
    meta: { isReported: true },
  });
  const foodName = details.data?.foodItem?.name ?? '';
  const suggestions = useQuery({
    queryKey: ['getSuggestedRecipes', foodName],
    queryFn: async () => (await getSuggestedRecipes(foodName)).data.results,
    enabled: foodName !== '',
    meta: { isReported: true },
  });
  return {
    ingredientId,
    ingredientDetails: details.data,
    suggestedRecipes: suggestions.data,
    isLoading: details.isLoading || suggestions.isLoading,
    isError: details.isError || suggestions.isError,
    refetchData: () => {
      void details.refetch();
      if (foodName) {
        void suggestions.refetch();
      }
    },
  };
}
