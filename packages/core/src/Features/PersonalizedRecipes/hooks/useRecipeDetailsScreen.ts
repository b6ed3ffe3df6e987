import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useDispatch } from 'react-redux';

import { initTrackingActionCreator } from '../../../Tracking';
import { retryOfMissing } from '../../../UI/loading';
import { type InitTracking } from '../model/addToTracking';
import { recipeDetails } from '../recipeDetails';

type Routes = { RecipeDetails: { recipeId: number } };

/** The recipe that the route names: from a list at once if one held it, then the whole one. */
export function useRecipeDetailsScreen() {
  const { recipeId } = useRoute<RouteProp<Routes, 'RecipeDetails'>>().params;
  const dispatch = useDispatch();
  const details = useQuery(recipeDetails(recipeId));
  const { data, isFetching, isError } = details;
  const isPartial = !data?.ingredients && (isFetching || isError);
  const initTracking: InitTracking = (...edit) => {
    dispatch(initTrackingActionCreator(...edit));
  };
  const retry = retryOfMissing({ ...details, data: isPartial ? undefined : data });
  return { recipeId, recipe: data, isPartial, retry, initTracking };
}
