import { queryOptions } from '@tanstack/react-query';

import { getRecipeDetails } from '../../Api';

/** The query for one recipe. All screens share its cached result. */
export const recipeDetails = (id: number) =>
  queryOptions({
    queryKey: ['getRecipeDetails', id],
    queryFn: async () => (await getRecipeDetails(id)).data,
    meta: { isReported: true },
  });
