import { type TimeBasedModals } from '@kelvo/app-config/constants';
import { useEffect } from 'react';

import { ProgrammesApi } from '../../../Api';
import { setReminders } from '../../../Notifications';

export type Milestone = keyof typeof TimeBasedModals;

/** Tells the server that the user has seen the milestone. If that fails, the server reports the milestone again later. */
export function acknowledge(milestone: Milestone): void {
  ProgrammesApi.submitUserModals(milestone)
    .then(setReminders) // a notification about the same milestone may still be scheduled
    .catch(() => undefined);
}

export function useAcknowledged(milestone: Milestone | undefined): void {
  useEffect(() => {
    if (milestone) {
      acknowledge(milestone);
    }
  }, [milestone]);
}
