import { queryOptions } from '@tanstack/react-query';

import { getRecipeDetails } from '../../Api';

/** One recipe, shared by all who show it. */
export const recipeDetails = (id: number) =>
  queryOptions({
    queryKey: ['getRecipeDetails', id],
    queryFn: async () => (await getRecipeDetails(id)).data,
    meta: { isReported: true },
  });
