import { useCallback } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { accountInfoUpdate, type WithAccountInfo } from '../accountInfoSlice';

/** Returns a function that adds a food to the favourites, or removes it. The account's epics upload the change, also after a restart. */
export function useToggleFavouriteFoodItem(): (id: number) => void {
  const dispatch = useDispatch();
  const store = useStore<WithAccountInfo>();
  return useCallback(
    (id) => {
      const present = store.getState().accountInfo.favouriteFoodItems;
      const favouriteFoodItems = present.includes(id) ? present.filter((other) => other !== id) : [...present, id];
      dispatch(accountInfoUpdate({ favouriteFoodItems }));
    },
    [dispatch, store],
  );
}
