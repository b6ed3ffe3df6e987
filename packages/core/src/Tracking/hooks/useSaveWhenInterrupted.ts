import { beforeInterruption } from '@kelvo/platform/restart';
import { useEffect } from 'react';
import { useStore } from 'react-redux';

import { saveTrackingDataActionCreator } from '../trackingActions';
import { type WithTracking } from '../trackingTypes';

/**
 * Who fills in half a day and puts the phone down finds it in his journal when he signs in again; so does who goes on in another window. Nothing is removed: a note
 * that he had just emptied may have been about to get a new text.
 */
export function useSaveWhenInterrupted(): void {
  const store = useStore<WithTracking>();
  useEffect(
    () =>
      beforeInterruption(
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
