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

const idsOf = (foods: readonly MealFood[]): string => foods.map((food) => food.getId()).join(' ');

/** What goes with the chosen ingredients at this hour. */
export function useSuggestedFoods(chosen: readonly MealFood[]): readonly MealFood[] {
  const [suggestions, setSuggestions] = useState<readonly MealFood[]>([]);
  useEffect(() => {
    let isLatest = true;
    suggest(chosen).then(
      (foods) => {
        if (isLatest) {
          // The same list again must not look like a new one: who chooses quickly goes on.
          setSuggestions((present) => (idsOf(present) === idsOf(foods) ? present : foods));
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
