import { useMutation } from '@tanstack/react-query';
import { useCallback } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { AuthApi } from '../../Api';
import { favouriteFoodsNotSent, setAccountInfo, type WithAccountInfo } from '../accountInfoSlice';
import { AccountInfoService } from '../AccountInfoService';
import { postMetadataActionCreator } from '../authSlice';

interface Change {
  id: number;
  isFavourite: boolean;
}

const changed = (favourites: readonly number[], { id, isFavourite }: Change) => [
  ...favourites.filter((other) => other !== id),
  ...(isFavourite ? [id] : []),
];

/** Reads the list first: an upload replaces the whole list, which another device may have changed in the meantime. */
async function send(change: Change): Promise<void> {
  const { favouriteFoodItems } = await AuthApi.getMetadata();
  await AuthApi.patchMetadata({ favouriteFoodItems: changed(favouriteFoodItems ?? [], change) });
}

/** Changes the device's record, the store and the server. While offline, the change is uploaded later. */
export function useToggleFavouriteFoodItem(): (id: number) => Promise<void> {
  const dispatch = useDispatch();
  const store = useStore<WithAccountInfo>();
  // `scope` runs the requests one after the other: two simultaneous ones would each upload a list without the other's change.
  const { mutateAsync } = useMutation({ mutationFn: send, scope: { id: 'favouriteFoodItems' } });
  return useCallback(
    async (id) => {
      const current = store.getState().accountInfo.favouriteFoodItems;
      const change = { id, isFavourite: !current.includes(id) };
      const account = AccountInfoService.update({ favouriteFoodItems: changed(current, change) });
      if (!account) {
        return;
      }
      dispatch(setAccountInfo(account));
      try {
        await mutateAsync(change);
      } catch {
        dispatch(favouriteFoodsNotSent(current));
        dispatch(postMetadataActionCreator(1000));
      }
    },
    [dispatch, store, mutateAsync],
  );
}
