import { clipboard } from '@kelvo/platform/clipboard';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useBiometricSensors } from '../../hooks/useBiometricSensors';
import { useError } from '../../hooks/useError';
import { useRecoveryCodeConfirmation } from './useRecoveryCodeConfirmation';

type Params = Record<'code', { recoveryCode?: string } | undefined>;

/** The state of a screen that shows the recovery code from the route params. */
export function useRecoveryCodeLogin() {
  const { params } = useRoute<RouteProp<Params, 'code'>>();
  const { biometricState, checkBiometrics } = useBiometricSensors();
  const { captureError } = useError();
  const [isInformedChecked, onInformedChange] = useState(false);
  const [isCopied, setCopied] = useState(false);
  useEffect(checkBiometrics, [checkBiometrics]);

  const onCodeCopyToClipboard = async (code: string) => {
    try {
      await clipboard.write(code);
      setCopied(true);
    } catch (error) {
      captureError({ error, showToast: true });
    }
  };
  return { recoveryCode: params?.recoveryCode, isInformedChecked, isCopied, onInformedChange, onCodeCopyToClipboard, biometricState };
}

/** Like `useRecoveryCodeLogin`, but requests a new code if the route params contain none, as after an interrupted sign-up. */
export function useRecoveryCode() {
  const screen = useRecoveryCodeLogin();
  const { createRecoveryCode, recoveryCode, isError } = useRecoveryCodeConfirmation();
  const request = useEffectEvent(() => {
    if (!screen.recoveryCode) {
      createRecoveryCode();
    }
  });
  useEffect(() => {
    request();
  }, []);
  return {
    ...screen,
    recoveryCode: screen.recoveryCode ?? recoveryCode,
    /** True if a new code was requested. Any code that the user has written down before is invalid then. */
    isReplacement: !screen.recoveryCode,
    onRetry: isError ? createRecoveryCode : undefined,
  };
}
