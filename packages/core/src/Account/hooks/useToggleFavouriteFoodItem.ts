import { useCallback } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { AuthApi } from '../../Api';
import { setAccountInfo, type WithAccountInfo } from '../accountInfoSlice';
import { AccountInfoService } from '../AccountInfoService';
import { postMetadataActionCreator } from '../authSlice';

/** Changes the record, what is shown, and the server; without a network the server learns it later. */
export function useToggleFavouriteFoodItem(): (id: number) => Promise<void> {
  const dispatch = useDispatch();
  const store = useStore<WithAccountInfo>();
  return useCallback(
    async (id) => {
      const current = store.getState().accountInfo.favouriteFoodItems;
      const favouriteFoodItems = current.includes(id) ? current.filter((other) => other !== id) : [...current, id];
      const account = AccountInfoService.update({ favouriteFoodItems });
      if (!account) {
        return;
      }
      dispatch(setAccountInfo(account));
      try {
        await AuthApi.patchMetadata({ favouriteFoodItems });
      } catch {
        dispatch(postMetadataActionCreator(1000, ['favouriteFoodItems']));
      }
    },
    [dispatch, store],
  );
}
