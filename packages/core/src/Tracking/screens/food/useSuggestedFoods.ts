import { now } from '@kelvo/platform/clock';
import { timeZone } from '@kelvo/platform/device';
import { foodSuggestions } from '@kelvo/platform/foodSuggestions';
import { useEffect, useState } from 'react';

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

/** What goes with the chosen ingredients at this hour. */
export function useSuggestedFoods(chosen: readonly MealFood[]): readonly MealFood[] {
  const [suggestions, setSuggestions] = useState<readonly MealFood[]>([]);
  useEffect(() => {
    let isLatest = true;
    suggest(chosen).then(
      (foods) => {
        if (isLatest) {
          setSuggestions(foods);
        }
      },
      () => undefined, // the former ones stay
    );
    return () => {
      isLatest = false;
    };
  }, [chosen]);
  return suggestions;
}
