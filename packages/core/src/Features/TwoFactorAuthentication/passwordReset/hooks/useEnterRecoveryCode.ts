import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { completePasswordReset, setDeviceKey, setLoginToken } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { isRefused } from '../../failedRequest';
import { useError } from '../../hooks/useError';
import { useForm } from '../../hooks/useForm';
import { useDeviceKeys } from '../../signIn/hooks/useDeviceKeys';
import { keepDeviceNumber } from '../../signIn/model/deviceKeys';
import { formatErrorMessage } from '../../signIn/model/formatErrorMessage';
import { storeSession } from '../../signIn/model/storeSession';
import { usePasswordResetNavigation } from './usePasswordResetNavigation';
import { calculatePasswordStrength, unknownStrength, validatePassword } from '../model/passwordStrength';

/** The sign-in cuts blanks off at both ends, so a password with them would never fit. */
const problemOf = (password: string) =>
  validatePassword(password).errors[0] ?? (password === password.trim() ? undefined : 'passwordreset.recovery.password.blanks');

/** Sets the new password, with the recovery code as second proof. It signs this device in and links it to the account. */
export function useEnterRecoveryCode(rstToken: string) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { getPublicDeviceKey } = useDeviceKeys();
  const { onShowRecoveryCodes, onLoginComplete } = usePasswordResetNavigation();
  const [firstRstToken] = useState(rstToken);
  const [passwordStrength, setPasswordStrength] = useState(unknownStrength);
  const { form } = useForm({
    recoveryCode: { value: '', error: '', validate: (code) => code.trim() !== '' },
    password: { value: '', error: '', validate: (password) => problemOf(password) === undefined },
  });
  const recoveryCode = form.getFieldProps('recoveryCode');
  const password = form.getFieldProps('password');
  const passwordProblem = password.touched ? problemOf(password.value) : undefined;

  /** The server may have done it, and then the old recovery code is worthless: only the answer holds the new one. */
  const [isUnanswered, setUnanswered] = useState(false);
  const { mutate, data, error, isPending, isSuccess } = useMutation({
    mutationFn: async (typed: { recovery_code: string; new_password: string }) => {
      const key = await getPublicDeviceKey();
      setUnanswered(true);
      const answer = await completePasswordReset({ ...typed, rst_token: firstRstToken, key });
      setUnanswered(false);
      const { access_token: accessToken, refresh_token: refreshToken, device, new_recovery_code } = answer.data;
      await storeSession({ status: answer.status, data: { accessToken, refreshToken } });
      await setLoginToken(null); // one of a sign-in that was broken off would have the next start link the device again
      await setDeviceKey(key);
      await keepDeviceNumber(device);
      return { newCode: new_recovery_code };
    },
    gcTime: 0, // the request holds the password
    onError: (failure) => {
      captureError({ error: failure });
      if (isRefused(failure)) {
        setUnanswered(false);
      }
    },
  });

  const isValidData = form.isValid && passwordStrength.isSecure;
  const isLocked = isUnanswered && !isPending;
  return {
    form: {
      recoveryCodeField: {
        ...recoveryCode,
        editable: !isLocked,
        error: recoveryCode.touched && !recoveryCode.valid ? formatMessage({ id: 'passwordreset.recovery.code.invalid' }) : '',
      },
      passwordField: {
        ...password,
        editable: !isLocked,
        error: passwordProblem ? formatMessage({ id: passwordProblem }) : '',
        onChangeText: (typed: string) => {
          password.onChangeText(typed);
          setPasswordStrength(calculatePasswordStrength(typed));
        },
      },
      isValidData,
    },
    isLoading: isPending,
    isSuccess,
    error: formatErrorMessage(error, formatMessage),
    passwordStrength,
    canLeave: !isUnanswered && !isPending && !isSuccess,
    onSubmitRecoveryCode: () => {
      if (isValidData && !isPending) {
        mutate({ recovery_code: recoveryCode.value.trim(), new_password: password.value });
      }
    },
    onNext: () => {
      if (data?.newCode) {
        onShowRecoveryCodes(data.newCode);
      } else if (isSuccess) {
        onLoginComplete();
      }
    },
  };
}
