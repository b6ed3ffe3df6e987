import { PREV_EMAIL, PREV_NICKNAME } from '@kelvo/app-config/constants';
import { PersistedStoreUtil } from '@kelvo/storage';
import { useMutation } from '@tanstack/react-query';

import { useTwoFactorAuthContext } from '../../../../Account';
import { loginPassword, setLoginToken } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { useError } from '../../hooks/useError';
import { useLoadUserData } from '../../hooks/useLoadUserData';
import { formatErrorMessage } from '../model/formatErrorMessage';
import { storeSession } from '../model/storeSession';
import { type Credentials, useLoginForm } from './useLoginForm';

/** The last user, as saved on sign-out. */
async function readPreviousProfile() {
  const [email, nickname] = await Promise.all([PREV_EMAIL, PREV_NICKNAME].map((key) => PersistedStoreUtil.getSecureItem(key)));
  return email && nickname ? { email, nickname } : null;
}

/** The sign-in on a device that is not linked to an account. The next steps link it. */
export function useLoginNoDeviceKey(typed?: Partial<Credentials>) {
  const formatMessage = useFormatMessage();
  const { captureError } = useError();
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const userData = useLoadUserData();
  const { form, savedProfile, getCredentials } = useLoginForm({ readProfile: readPreviousProfile, typed });

  const login = useMutation({
    mutationFn: async (credentials: Credentials) => {
      const answer = await loginPassword(credentials);
      const { loginToken, accessToken } = answer.data;
      if (accessToken || !loginToken) {
        updateUserMetaData(await storeSession(answer));
        userData.load();
      }
      if (loginToken) {
        await setLoginToken(loginToken);
        updateUserMetaData({ loginToken });
      }
      return { isAccountRecovery: Boolean(loginToken) };
    },
    gcTime: 0, // a cached request would contain the password
    onError: (error) => {
      captureError({ error });
    },
  });
  return {
    savedProfile,
    form,
    submitFormLoading: login.isPending,
    submitFormSuccess: login.isSuccess,
    submitFormError: formatErrorMessage(login.error, formatMessage),
    /** True if the account is linked to another device. Then only a recovery code can link it to this one. */
    isAccountRecovery: login.data?.isAccountRecovery ?? false,
    onLoginBtnPress: () => {
      if (form.isValidData && !login.isPending) {
        login.mutate(getCredentials());
      }
    },
  };
}
