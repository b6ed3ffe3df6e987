import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { useDiet } from '../../../Diet';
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
  const { data, isFetching, isError, refetch } = details;
  // The recipe stays, but what he must avoid of it may be more by now.
  const diet = useDiet();
  const asked = useRef(diet.version);
  useEffect(() => {
    if (diet.isAwaited && asked.current !== diet.version) {
      asked.current = diet.version;
      void refetch();
    }
  }, [diet, refetch]);
  const isPartial = !data?.ingredients && (isFetching || isError);
  const initTracking: InitTracking = (...edit) => {
    dispatch(initTrackingActionCreator(...edit));
  };
  const retry = retryOfMissing({ ...details, data: isPartial ? undefined : data });
  return { recipeId, recipe: data, isPartial, retry, initTracking };
}
