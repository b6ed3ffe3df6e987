import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase, mapRealmMealItemToMealItem, type Stored } from '@kelvo/database';
import {
  deleteFavouriteMealItem,
  getMealItemImageFullPathForReading,
  MealItemOperations,
  storeFavouriteMealItem,
} from '@kelvo/database/photos';
import { alert } from '@kelvo/platform/alerts';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useFormatMessage } from '../../../Language';
import { postFavouriteMealItemActionActionCreator } from '../../trackingActions';
import { useUnsavedChoice } from '../../hooks/useUnsavedChoice';
import { parseFoods, serializeFoods } from './foods';
import { discardPhoto } from './pickedPhotos';
import { type Meal, useMeal } from './useMeal';

/** Converts a stored favourite to a `Meal` of the editor. `photo` is the favourite's own file, which is copied when the meal is saved. */
export function mealOfFavourite(stored: Stored<'MealItem'>): Meal {
  const { name, imagePath, foodItemSchemas, customFoodItems } = mapRealmMealItemToMealItem(stored);
  return {
    name: name ?? '',
    photo: getMealItemImageFullPathForReading(imagePath) || undefined,
    foodItems: [...foodItemSchemas, ...customFoodItems],
  };
}

/** The draft of a favourite meal. It starts as the stored favourite or, if `id` is null, as the meal that is being recorded. */
export function useFavouriteMeal(id: string | null, dismiss: () => void) {
  const formatMessage = useFormatMessage();
  const dispatch = useDispatch();
  const { name, photo, foodItems } = useMeal();
  const [draft, setDraft] = useState<Meal>(() => {
    const stored = id ? localDatabase.objectForPrimaryKey('MealItem', id) : null;
    return stored ? mealOfFavourite(stored) : { name, photo, foodItems };
  });
  const [isStoring, setStoring] = useState(false);
  // Keeps the name and the ingredients, but not the photo: its file is deleted when the editor closes.
  useUnsavedChoice(
    `favourite ${id}`,
    JSON.stringify([draft.name, serializeFoods(draft.foodItems)]),
    (kept) => {
      const [keptName = '', keptFoods = '[]'] = JSON.parse(kept) as string[];
      setDraft((present) => ({ ...present, name: keptName, foodItems: parseFoods(keptFoods) }));
    },
    dismiss,
    id ? Infinity : undefined, // changes to a stored favourite can't appear in another meal
  );

  /** Deletes the photo of the draft, unless the meal that is being recorded uses the same file. */
  const discardOwnPhoto = () => {
    if (draft.photo !== photo) {
      void discardPhoto(draft.photo);
    }
  };
  const isClosed = useRef(false);
  const leave = useEffectEvent(() => {
    isClosed.current = true;
    discardOwnPhoto();
  });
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
        // `dismiss` closes whichever favourite is open: after this page was closed, that is another one.
        if (!isClosed.current) {
          dismiss();
        }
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
