import { useEffect } from 'react';
import { useStore } from 'react-redux';

import { beforeSignOut } from '../../Account';
import { saveTrackingDataActionCreator } from '../trackingActions';
import { type WithTracking } from '../trackingTypes';

/**
 * Who fills in half a day and puts the phone down finds it in his journal when he signs in again. Nothing is removed: a note
 * that he had just emptied may have been about to get a new text.
 */
export function useSaveBeforeSignOut(): void {
  const store = useStore<WithTracking>();
  useEffect(
    () =>
      beforeSignOut(
        () =>
          new Promise((resolve) => {
            const stop = store.subscribe(() => {
              if (!store.getState().tracking.isSavingTrackingData) {
                stop();
                resolve();
              }
            });
            store.dispatch(saveTrackingDataActionCreator(false));
          }),
      ),
    [store],
  );
}
