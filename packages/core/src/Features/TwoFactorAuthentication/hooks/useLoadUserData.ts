import { useCallback } from 'react';

import { useTwoFactorAuthContext } from '../../../Account';
import { getAccessToken, getLoginToken, getRefreshToken, getRegisterToken, type ServerMetadata } from '../../../Api';
import { useMetadata } from './useMetadata';

interface Callbacks {
  onSuccess?: (metadata: ServerMetadata) => void;
  onError?: (error: unknown) => void;
}

export function useLoadUserData(callbacks: Callbacks = {}): { load: (known?: ServerMetadata) => void } {
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { getMetadata } = useMetadata(callbacks);
  const load = useCallback(
    (known?: ServerMetadata) => {
      updateUserMetaData({
        accessToken: getAccessToken(),
        refreshToken: getRefreshToken(),
        loginToken: getLoginToken(),
        registerToken: getRegisterToken(),
      });
      getMetadata(known);
    },
    [getMetadata, updateUserMetaData],
  );
  return { load };
}
