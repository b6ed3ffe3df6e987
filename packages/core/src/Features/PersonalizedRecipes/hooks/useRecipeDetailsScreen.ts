import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { useDiet } from '../../../Diet';
import { initTrackingActionCreator } from '../../../Tracking';
import { getRetryHandler } from '../../../UI/loading';
import { type InitTracking } from '../model/addToTracking';
import { recipeDetails } from '../recipeDetails';

type Routes = { RecipeDetails: { recipeId: number } };

/** The recipe from the route params. If a list has already loaded a part of it, that is shown until the full recipe arrives. */
export function useRecipeDetailsScreen() {
  const { recipeId } = useRoute<RouteProp<Routes, 'RecipeDetails'>>().params;
  const dispatch = useDispatch();
  const details = useQuery(recipeDetails(recipeId));
  const { data, isFetching, isError, refetch } = details;
  // The recipe stays visible and is refetched when the user's diet changes, because its warnings may be outdated.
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
  const retry = getRetryHandler({ ...details, data: isPartial ? undefined : data });
  return { recipeId, recipe: data, isPartial, retry, initTracking };
}
