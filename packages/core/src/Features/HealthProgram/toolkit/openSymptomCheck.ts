import { plainStore } from '@kelvo/platform/keyValueStore';

import { ScreenNames } from '../../../Routes';

/** Holds "1" once the user has begun a check. */
export const SYMPTOM_CHECK_OPENED = 'symptomCheckerOpened';

export async function openSymptomCheck(programId: number, navigate: (name: string, params: object) => void): Promise<void> {
  const isKnown = (await plainStore.get(SYMPTOM_CHECK_OPENED).catch(() => null)) === '1';
  navigate(isKnown ? ScreenNames.SymptomChecker : ScreenNames.SymptomCheckerIntroModal, { programId });
}
