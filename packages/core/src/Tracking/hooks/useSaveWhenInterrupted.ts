import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { appState } from '@kelvo/platform/appState';
import { beforeInterruption } from '@kelvo/platform/restart';
import { useEffect } from 'react';
import { useStore } from 'react-redux';

import { autosaveEdit } from '../model/saveEdit';
import { saveTrackingDataActionCreator } from '../trackingActions';
import { type WithTracking } from '../trackingTypes';

/**
 * Saves the edit when the app interrupts the user, for example by an automatic sign-out or because they continue in another window. This
 * removes no stored data: the user may have emptied a note only to write a new text.
 *
 * Phones end apps in the background without notice. Therefore the edit is also stored while the editor is hidden. When the user returns,
 * this is undone, and they decide themselves whether to save.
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
          undo = autosaveEdit(tracking);
        }
      } catch (error) {
        // Not rethrown: the editor still holds everything, and the other listeners of `appState` must be called, too.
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
