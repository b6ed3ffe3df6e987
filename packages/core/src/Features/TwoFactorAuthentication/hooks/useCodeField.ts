import { useState } from 'react';

import { type VerificationError, verificationErrorOf } from '../verificationError';

/** The state of the field for a six-digit code from an e-mail or text message, with the server's error. */
export function useCodeField(options?: Parameters<typeof verificationErrorOf>[1]) {
  const [value, setCode] = useState('');
  const [error, setError] = useState<VerificationError>();
  return {
    otpField: {
      value,
      error,
      setValue: (typed: string) => {
        setCode(typed);
        setError(undefined);
      },
    },
    isValidData: value.length === 6,
    clearError: () => setError(undefined),
    refuse: (failure: unknown, sentCode: string): VerificationError => {
      const problem = verificationErrorOf(failure, options);
      // On a slow connection, the user may have typed another code in the meantime, which the server has not checked yet.
      if (problem.type !== 'wrongInput' || sentCode === value) {
        setError(problem);
      }
      return problem;
    },
  };
}
