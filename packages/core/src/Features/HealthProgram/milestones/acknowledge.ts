import { type TimeBasedModals } from '@kelvo/app-config/constants';
import { useEffect } from 'react';

import { ProgrammesApi } from '../../../Api';
import { setReminders } from '../../../Notifications';

export type Milestone = keyof typeof TimeBasedModals;

/** Tells the server that the user has seen it. If that fails, the server brings it up again another day. */
export function acknowledge(milestone: Milestone): void {
  ProgrammesApi.submitUserModals(milestone)
    .then(setReminders) // the phone may be about to tell the same
    .catch(() => undefined);
}

export function useAcknowledged(milestone: Milestone | undefined): void {
  useEffect(() => {
    if (milestone) {
      acknowledge(milestone);
    }
  }, [milestone]);
}
