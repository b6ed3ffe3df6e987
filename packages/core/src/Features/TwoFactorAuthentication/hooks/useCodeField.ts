import { useState } from 'react';

import { type VerificationError, verificationErrorOf } from '../verificationError';

/** The field for a six-digit code from a mail or text message, with what the server said to it. */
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
      // On a slow network the user may have typed the next code by now: that one is not wrong yet.
      if (problem.type !== 'wrongInput' || sentCode === value) {
        setError(problem);
      }
      return problem;
    },
  };
}
