import { useMutation } from '@tanstack/react-query';

import { useTwoFactorAuthContext } from '../../../../Account';
import { checkIfTokenExpired, getLoginToken, getRefreshToken, loginRecovery } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { isRefused } from '../../failedRequest';
import { useError } from '../../hooks/useError';
import { useForm } from '../../hooks/useForm';
import { useLoadUserData } from '../../hooks/useLoadUserData';
import { formatErrorMessage } from '../model/formatErrorMessage';
import { storeSession } from '../model/storeSession';

interface Options {
  errorStrings: { invalidCode: string };
  onSuccess?: () => void;
  /** The code could not be checked. */
  onError?: () => void;
}

/** Signs in with a recovery code, once the password has shown whose account it is. */
export function useCodeEntryRecoveryForm({ errorStrings, onSuccess, onError }: Options) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const userData = useLoadUserData();
  const { form } = useForm({ code: { value: '', error: '', validate: (code) => code.trim() !== '' } });

  /** Who came back from a device that could not be linked is still signed in by his code, also when it is too late to send it again. */
  const isSignedInBy = (code: string) =>
    userMetaData?.usedRecoveryCode === code && Boolean(userMetaData.refreshToken) && userMetaData.refreshToken === getRefreshToken();

  const { mutate, isPending } = useMutation({
    mutationFn: async (code: string) => {
      try {
        const tokens = await storeSession(await loginRecovery({ code }));
        updateUserMetaData({ ...tokens, usedRecoveryCode: code });
      } catch (error) {
        if (!isRefused(error) || !isSignedInBy(code)) {
          throw error;
        }
      }
      userData.load();
    },
    onSuccess,
    onError: (error) => {
      captureError({ error });
      if (!isRefused(error)) {
        onError?.();
        return;
      }
      // Who had to look for his code for too long must not think that it is wrong.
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
