import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';

import { type SaveProblem, type WithTracking } from '../trackingTypes';

/** Calls `onEnd` when a save ends. It subscribes to the store directly, because a save may start and end between two renders. */
export function useSaveEnd(onEnd: (problem: SaveProblem | null) => void): void {
  const store = useStore<WithTracking>();
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    let wasSaving = store.getState().tracking.isSavingTrackingData;
    return store.subscribe(() => {
      const { isSavingTrackingData, saveProblem } = store.getState().tracking;
      const hasEnded = wasSaving && !isSavingTrackingData;
      wasSaving = isSavingTrackingData;
      if (hasEnded) {
        end(saveProblem);
      }
    });
  }, [store]);
}
