import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { appState } from '@kelvo/platform/appState';
import { beforeInterruption } from '@kelvo/platform/restart';
import { useEffect } from 'react';
import { useStore } from 'react-redux';

import { keepEdit } from '../model/saveEdit';
import { saveTrackingDataActionCreator } from '../trackingActions';
import { type WithTracking } from '../trackingTypes';

/**
 * Who fills in half a day and puts the phone down finds it in his journal when he signs in again; so does who goes on in another
 * window. Nothing is removed: a note that he had just emptied may have been about to get a new text.
 *
 * A phone ends an app in the background without telling it. So the journal has the entries for as long as the editor can't be seen;
 * who comes back to it decides himself.
 */
export function useSaveWhenInterrupted(): void {
  const store = useStore<WithTracking>();
  useEffect(() => {
    let undo: (() => void) | undefined;
    const takeBack = () => {
      const kept = undo;
      undo = undefined;
      kept?.();
    };
    const stopWatching = appState.onChange((state) => {
      const { tracking } = store.getState();
      try {
        takeBack();
        if (state !== 'active' && !tracking.isSavingTrackingData) {
          undo = keepEdit(tracking);
        }
      } catch (error) {
        // The editor still has everything, and others wait for the same news.
        SentryUtil.captureException(error, { extra: { step: 'keepUnsavedEntries' } });
      }
    });
    const forget = beforeInterruption(
      () =>
        new Promise((resolve) => {
          takeBack();
          const stop = store.subscribe(() => {
            if (!store.getState().tracking.isSavingTrackingData) {
              stop();
              resolve();
            }
          });
          store.dispatch(saveTrackingDataActionCreator(false));
        }),
    );
    return () => {
      stopWatching();
      forget();
      takeBack();
    };
  }, [store]);
}
