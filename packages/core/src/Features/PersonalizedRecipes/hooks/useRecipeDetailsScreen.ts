import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useDispatch } from 'react-redux';

import { getRecipeDetails } from '../../../Api';
import { initTrackingActionCreator } from '../../../Tracking';
import { type InitTracking } from '../model/addToTracking';
import { GET_RECIPE_DETAILS } from '../model/recipeLists';

type Routes = { RecipeDetails: { recipeId: number } };

/** The recipe that the route names: from a list at once if one held it, then the whole one. */
export function useRecipeDetailsScreen() {
  const { recipeId } = useRoute<RouteProp<Routes, 'RecipeDetails'>>().params;
  const dispatch = useDispatch();
  const { data, isLoading, isFetching, isError, refetch } = useQuery({
    queryKey: [GET_RECIPE_DETAILS, recipeId],
    queryFn: async () => (await getRecipeDetails(recipeId)).data,
    meta: { isReported: true },
  });
  const initTracking: InitTracking = (...edit) => {
    dispatch(initTrackingActionCreator(...edit));
  };
  return { recipeId, recipe: data, isPartial: isFetching && !data?.ingredients, isLoading, isError, refetch, initTracking };
}
