import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { startPasswordChange, verifyPasswordChangePin } from '../../Api';

interface Callbacks {
  onSuccess?: () => void;
  onError?: (error: unknown, step: 'form' | 'pin') => void;
}

/** A new password counts once the user has entered the PIN that the server mails him. */
export function usePasswordChange({ onSuccess, onError }: Callbacks = {}) {
  const [transactionId, setTransactionId] = useState('');
  const start = useMutation({
    mutationFn: ({ currentPassword, newPassword }: { currentPassword: string; newPassword: string }) =>
      startPasswordChange(currentPassword, newPassword),
    gcTime: 0, // the request holds the passwords
    onSuccess: ({ data }) => setTransactionId(data.tx_id),
    onError: (error) => onError?.(error, 'form'),
  });
  const verification = useMutation({
    mutationFn: ({ pin }: { pin: string }) => verifyPasswordChangePin(transactionId, pin),
    onSuccess,
    onError: (error) => onError?.(error, 'pin'),
  });
  return {
    step: transactionId ? ('pin' as const) : ('form' as const),
    startPasswordChange: start.mutate,
    verifyPin: verification.mutate,
    isLoading: start.isPending || verification.isPending,
  };
}
