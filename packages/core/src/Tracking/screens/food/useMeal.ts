import { useMemo } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';

import { updateTrackingDataFoodActionCreator } from '../../trackingActions';
import { getDidTrackForTrackingType, getFoodItemsFromTrackingData, getMealItem } from '../../trackingSelectors';
import { type MealFood, type TrackingState, type WithTracking } from '../../trackingTypes';

export interface Meal {
  name: string;
  /** The path of its photo. */
  photo: string | undefined;
  foodItems: readonly MealFood[];
}

function mealOf({ unsavedTracking }: TrackingState): Meal {
  const meal = getMealItem(unsavedTracking);
  return { name: meal?.name ?? '', photo: meal?.imagePathTemp || undefined, foodItems: getFoodItemsFromTrackingData(unsavedTracking) };
}

/** The meal that is being recorded. `change` starts from the latest state, so that a late change doesn't overwrite newer ones. */
export function useMeal() {
  const store = useStore<WithTracking>();
  const name = useSelector(({ tracking }: WithTracking) => mealOf(tracking).name);
  const photo = useSelector(({ tracking }: WithTracking) => mealOf(tracking).photo);
  const foodItems = useSelector(({ tracking }: WithTracking) => getFoodItemsFromTrackingData(tracking.unsavedTracking), shallowEqual);
  const didTrack = useSelector(({ tracking }: WithTracking) => getDidTrackForTrackingType(tracking.unsavedTracking, 'food'));
  const change = useMemo(
    () => (changes: (meal: Meal) => Partial<Meal>) => {
      const present = mealOf(store.getState().tracking);
      const next = { ...present, ...changes(present) };
      store.dispatch(updateTrackingDataFoodActionCreator(next.foodItems, next.name || undefined, next.photo));
    },
    [store],
  );
  return { name, photo, foodItems, didTrack, change };
}
