import { nowMs } from '@kelvo/platform/clock';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { startPasswordChange, verifyPasswordChangePin } from '../../Api';
import { useUnsavedText } from '../../UI/forms';

interface Callbacks {
  onSuccess?: () => void;
  onError?: (error: unknown, step: 'form' | 'pin') => void;
}

type Transaction = Awaited<ReturnType<typeof startPasswordChange>>['data'];

/** A new password becomes valid once the user has entered the PIN that the server sends by e-mail. */
export function usePasswordChange({ onSuccess, onError }: Callbacks = {}) {
  const [transaction, setTransaction] = useState<Transaction>();
  // The phone may close the app while the user reads the e-mail in another one. Without the kept transaction, they would need a new PIN.
  useUnsavedText('passwordChange', transaction ? JSON.stringify(transaction) : '', (kept) => {
    const begun = JSON.parse(kept) as Transaction;
    if (Date.parse(begun.expires_at) > nowMs()) {
      setTransaction(begun);
    }
  });
  const start = useMutation({
    mutationFn: ({ currentPassword, newPassword }: { currentPassword: string; newPassword: string }) =>
      startPasswordChange(currentPassword, newPassword),
    gcTime: 0, // the request holds the passwords
    onSuccess: ({ data }) => setTransaction(data),
    onError: (error) => onError?.(error, 'form'),
  });
  const verification = useMutation({
    mutationFn: ({ pin }: { pin: string }) => verifyPasswordChangePin(transaction?.tx_id ?? '', pin),
    onSuccess,
    onError: (error) => onError?.(error, 'pin'),
  });
  return {
    step: transaction ? ('pin' as const) : ('form' as const),
    startPasswordChange: start.mutate,
    verifyPin: verification.mutate,
    isLoading: start.isPending || verification.isPending,
  };
}
