import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';

import { type SaveProblem, type WithTracking } from '../trackingTypes';

/** Tells when a save ends, and how. It asks the store itself, as a save may be over before the screen is drawn again. */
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
