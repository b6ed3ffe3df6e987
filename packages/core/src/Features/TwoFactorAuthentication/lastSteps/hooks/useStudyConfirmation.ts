import { useState } from 'react';

/** The checkbox only enables the next step and is not saved: the user has signed the consent on paper. */
export function useStudyConfirmation() {
  const [isInformedChecked, onInformedChange] = useState(false);
  return { isInformedChecked, onInformedChange };
}
