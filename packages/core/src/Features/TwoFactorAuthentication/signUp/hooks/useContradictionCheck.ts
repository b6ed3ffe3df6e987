/*
 * Keeps one flag per condition and compares them with the list for the program. An unknown or
 * missing program requires the three common conditions, and IBS adds maxAge.
 */
import { useState } from 'react';

import { type EligibilityQuestion } from './useProgramSelection';

type Question = EligibilityQuestion['id'];

const nothing: Record<Question, boolean> = { diagnosis: false, minAge: false, maxAge: false, pregnancy: false };

/** Tells which conditions the user has confirmed, and whether these are all that their program requires. */
export function useContradictionCheck(program?: string) {
  const [confirmed, setConfirmed] = useState(nothing);
  const required: Question[] = ['diagnosis', 'minAge', 'pregnancy', ...(program === 'IBS' ? (['maxAge'] as const) : [])];
  return {
    buttonDisabled: !required.every((id) => confirmed[id]),
    diagnosisCheckbox: confirmed.diagnosis,
    getCheckboxValues: ({ id }: { id: string }): boolean | undefined => confirmed[id as Question],
    toggleCheckbox: ({ id }: { id: string }) => {
      // Ids arrive as plain strings, so an unknown one is ignored rather than added to the state.
      if (Object.hasOwn(nothing, id)) {
        setConfirmed((current) => ({ ...current, [id]: !current[id as Question] }));
      }
    },
  };
}
