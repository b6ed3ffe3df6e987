import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useDispatch } from 'react-redux';

import { initTrackingActionCreator } from '../../../Tracking';
import { type InitTracking } from '../model/addToTracking';
import { recipeDetails } from '../recipeDetails';

type Routes = { RecipeDetails: { recipeId: number } };

/** The recipe that the route names: from a list at once if one held it, then the whole one. */
export function useRecipeDetailsScreen() {
  const { recipeId } = useRoute<RouteProp<Routes, 'RecipeDetails'>>().params;
  const dispatch = useDispatch();
  const { data, isLoading, isFetching, isError, refetch } = useQuery(recipeDetails(recipeId));
  const initTracking: InitTracking = (...edit) => {
    dispatch(initTrackingActionCreator(...edit));
  };
  return { recipeId, recipe: data, isPartial: isFetching && !data?.ingredients, isLoading, isError, refetch, initTracking };
}
