import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase, mapRealmMealItemToMealItem, type Stored } from '@kelvo/database';
import {
  deleteFavouriteMealItem,
  getMealItemImageFullPathForReading,
  MealItemOperations,
  storeFavouriteMealItem,
} from '@kelvo/database/photos';
import { alert } from '@kelvo/platform/alerts';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useFormatMessage } from '../../../Language';
import { postFavouriteMealItemActionActionCreator } from '../../trackingActions';
import { useUnsavedChoice } from '../../hooks/useUnsavedChoice';
import { readFoods, writeFoods } from './foods';
import { discardPhoto } from './pickedPhotos';
import { type Meal, useMeal } from './useMeal';

/** A stored favourite as the editor holds a meal. Its photo stays where it is: the saving copies it. */
export function mealOfFavourite(stored: Stored<'MealItem'>): Meal {
  const { name, imagePath, foodItemSchemas, customFoodItems } = mapRealmMealItemToMealItem(stored);
  return {
    name: name ?? '',
    photo: getMealItemImageFullPathForReading(imagePath) || undefined,
    foodItems: [...foodItemSchemas, ...customFoodItems],
  };
}

/** A favourite meal on its way: a stored one, or a new one that begins as the meal that is being recorded. */
export function useFavouriteMeal(id: string | null, dismiss: () => void) {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const { name, photo, foodItems } = useMeal();
  const [draft, setDraft] = useState<Meal>(() => {
    const stored = id ? localDatabase.objectForPrimaryKey('MealItem', id) : null;
    return stored ? mealOfFavourite(stored) : { name, photo, foodItems };
  });
  const [isStoring, setStoring] = useState(false);
  // All but the photo, which lies in a file that doesn't outlive the editor.
  useUnsavedChoice(
    `favourite ${id}`,
    JSON.stringify([draft.name, writeFoods(draft.foodItems)]),
    (kept) => {
      const [keptName = '', keptFoods = '[]'] = JSON.parse(kept) as string[];
      setDraft((present) => ({ ...present, name: keptName, foodItems: readFoods(keptFoods) }));
    },
    dismiss,
  );

  /** The recorded meal may use the same picture. */
  const discardOwnPhoto = () => {
    if (draft.photo !== photo) {
      void discardPhoto(draft.photo);
    }
  };
  const leave = useEffectEvent(discardOwnPhoto);
  useEffect(
    () => () => {
      leave();
    },
    [],
  );
  return {
    draft,
    isStoring,
    isEmpty: !draft.name && !draft.photo && draft.foodItems.length === 0,
    change: (changes: Partial<Meal>) => {
      if ('photo' in changes) {
        discardOwnPhoto();
      }
      setDraft((present) => ({ ...present, ...changes }));
    },
    store: async () => {
      setStoring(true);
      try {
        const stored = await storeFavouriteMealItem(draft.foodItems, draft.name, draft.photo, id);
        dispatch(postFavouriteMealItemActionActionCreator(stored, id ? MealItemOperations.update : undefined));
        dismiss();
      } catch (error) {
        SentryUtil.captureException(error, { extra: { step: 'storeFavouriteMeal' } });
        setStoring(false);
        alert(formatMessage({ id: '_common.error' }), formatMessage({ id: '_common.errorTryAgain' }));
      }
    },
    remove: () => {
      const removed = id && deleteFavouriteMealItem(id);
      if (removed) {
        dispatch(postFavouriteMealItemActionActionCreator(removed));
      }
      dismiss();
    },
  };
}
