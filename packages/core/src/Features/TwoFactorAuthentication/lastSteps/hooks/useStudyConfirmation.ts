import { useState } from 'react';

/** Only a gate: the study's paper holds the signature. */
export function useStudyConfirmation() {
  const [isInformedChecked, onInformedChange] = useState(false);
  return { isInformedChecked, onInformedChange };
}
