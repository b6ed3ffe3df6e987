import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { typedPassword } from '../../../../Account';
import { completePasswordReset } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useError } from '../../hooks/useError';
import { useForm } from '../../hooks/useForm';
import { useDeviceKeys } from '../../signIn/hooks/useDeviceKeys';
import { formatErrorMessage } from '../../signIn/model/formatErrorMessage';
import { storeLinkedSession } from '../../signIn/model/storeLinkedSession';
import { usePasswordResetNavigation } from './usePasswordResetNavigation';
import { calculatePasswordStrength, unknownStrength, validatePassword } from '../model/passwordStrength';

const problemOf = (password: string) => validatePassword(typedPassword(password)).errors[0];

/** Sets the new password, with the recovery code as a second factor. This also signs the user in and links the device to their account. */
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

  const { mutate, data, error, isPending, isSuccess } = useMutation({
    mutationFn: async (typed: { recovery_code: string; new_password: string }) => {
      const key = await getPublicDeviceKey();
      const { status, data: answer } = await completePasswordReset({ ...typed, rst_token: firstRstToken, key });
      const { access_token: accessToken, refresh_token: refreshToken, device, new_recovery_code: newCode } = answer;
      await storeLinkedSession({ status, data: { accessToken, refreshToken } }, { key, device, hasNewCode: Boolean(newCode) });
      return { newCode };
    },
    gcTime: 0, // a cached request would contain the password
    onError: (failure) => {
      captureError({ error: failure });
    },
  });

  const isValidData = form.isValid && passwordStrength.isSecure;
  return {
    form: {
      recoveryCodeField: {
        ...recoveryCode,
        error: recoveryCode.touched && !recoveryCode.valid ? formatMessage({ id: 'passwordreset.recovery.code.invalid' }) : '',
      },
      passwordField: {
        ...password,
        error: passwordProblem ? formatMessage({ id: passwordProblem }) : '',
        onChangeText: (typed: string) => {
          password.onChangeText(typed);
          setPasswordStrength(calculatePasswordStrength(typedPassword(typed)));
        },
      },
      isValidData,
    },
    isLoading: isPending,
    isSuccess,
    error: formatErrorMessage(error, formatMessage),
    passwordStrength,
    canLeave: !isPending && !isSuccess,
    onSubmitRecoveryCode: () => {
      if (isValidData && !isPending) {
        mutate({ recovery_code: recoveryCode.value.trim(), new_password: typedPassword(password.value) });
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
