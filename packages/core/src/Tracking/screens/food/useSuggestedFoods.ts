import { now } from '@kelvo/platform/clock';
import { timeZone } from '@kelvo/platform/device';
import { foodSuggestions } from '@kelvo/platform/foodSuggestions';
import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { type WithAccountInfo } from '../../../Account';
import { dietCheckRequested } from '../../../Diet';
import { type MealFood } from '../../trackingTypes';
import { findFood } from './foods';

async function suggest(chosen: readonly MealFood[]): Promise<MealFood[]> {
  const ids = await foodSuggestions.suggestedFoodItemFor({
    selectedFoodItemsIds: chosen.map((food) => food.getId()).filter((id) => typeof id === 'number'),
    hoursOfDate: now().getHours(),
    timeZone: timeZone(),
  });
  return ids.map(String).flatMap(findFood);
}

const idsOf = (foods: readonly MealFood[]): string => foods.map((food) => food.getId()).join(' ');

/**
 * Suggests foods that go with the chosen ingredients at this time of day, except those that the user is allergic to. If the user did eat
 * one of these, the search still finds it.
 */
export function useSuggestedFoods(chosen: readonly MealFood[]): readonly MealFood[] {
  const [suggestions, setSuggestions] = useState<readonly MealFood[]>([]);
  const allergies = useSelector(({ accountInfo }: WithAccountInfo) => accountInfo.allergies);
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(dietCheckRequested());
  }, [dispatch]);
  useEffect(() => {
    let isLatest = true;
    suggest(chosen).then(
      (foods) => {
        if (isLatest) {
          // An equal list keeps its identity: a new one would make the rows ignore taps for a moment.
          setSuggestions((present) => (idsOf(present) === idsOf(foods) ? present : foods));
        }
      },
      () => undefined, // the previous suggestions stay
    );
    return () => {
      isLatest = false;
    };
  }, [chosen]);
  return useMemo(
    () => suggestions.filter((food) => !('allergens' in food && food.allergens.some((one) => allergies.includes(one)))),
    [suggestions, allergies],
  );
}
