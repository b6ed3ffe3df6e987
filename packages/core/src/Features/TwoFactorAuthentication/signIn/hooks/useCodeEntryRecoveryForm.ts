import { useMutation } from '@tanstack/react-query';

import { useTwoFactorAuthContext } from '../../../../Account';
import { checkIfTokenExpired, getLoginToken, getRefreshToken, loginRecovery } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { isRejectedByServer } from '../../failedRequest';
import { useError } from '../../hooks/useError';
import { useForm } from '../../hooks/useForm';
import { useLoadUserData } from '../../hooks/useLoadUserData';
import { formatErrorMessage } from '../model/formatErrorMessage';
import { storeSession } from '../model/storeSession';

interface Options {
  errorStrings: { invalidCode: string };
  onSuccess?: () => void;
  /** Called when the code could not be checked. A wrong code only sets the field's error. */
  onError?: () => void;
}

/** Signs in with a recovery code, after the password has already been verified. */
export function useCodeEntryRecoveryForm({ errorStrings, onSuccess, onError }: Options) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const userData = useLoadUserData();
  const { form } = useForm({ code: { value: '', error: '', validate: (code) => code.trim() !== '' } });

  /** True if this code has already signed the user in, but linking the device failed. The server may reject the code the second time. */
  const isSignedInBy = (code: string) =>
    userMetaData?.usedRecoveryCode === code && Boolean(userMetaData.refreshToken) && userMetaData.refreshToken === getRefreshToken();

  const { mutate, isPending } = useMutation({
    mutationFn: async (code: string) => {
      try {
        const tokens = await storeSession(await loginRecovery({ code }));
        updateUserMetaData({ ...tokens, usedRecoveryCode: code });
      } catch (error) {
        if (!isRejectedByServer(error) || !isSignedInBy(code)) {
          throw error;
        }
      }
      userData.load();
    },
    onSuccess,
    onError: (error) => {
      captureError({ error });
      if (!isRejectedByServer(error)) {
        onError?.();
        return;
      }
      // If the user took too long to find their code, the message must not say that the code is wrong.
      const isTooLate = checkIfTokenExpired(getLoginToken() ?? '');
      const tooLate = isTooLate && formatErrorMessage(error, formatMessage);
      form.setFieldError('code', tooLate || errorStrings.invalidCode);
    },
  });
  return {
    form: { codeField: form.getFieldProps('code'), isValidData: form.isValid },
    submitCodeLoading: isPending,
    handleOnSubmit: () => {
      if (form.isValid && !isPending) {
        mutate(form.getField('code').value.trim());
      }
    },
  };
}
