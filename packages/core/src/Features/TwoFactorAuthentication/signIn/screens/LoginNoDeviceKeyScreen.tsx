import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { type TextInput } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { useBiometricSensors } from '../../hooks/useBiometricSensors';
import { useLoginNoDeviceKeyNavigation, useRecoveryCodeLoginNavigation } from '../../stepNavigation';
import { LoginForm } from '../components/LoginForm';
import { useHealthIDLogin } from '../hooks/useHealthIDLogin';
import { type Credentials } from '../hooks/useLoginForm';
import { useLoginNoDeviceKey } from '../hooks/useLoginNoDeviceKey';

type Params = Record<'login', { typed?: Credentials } | undefined>;

/** The sign-in on a device that is not linked to the account, or no longer. */
export function LoginNoDeviceKeyScreen() {
  const formatMessage = useFormatMessage();
  const { params } = useRoute<RouteProp<Params, 'login'>>();
  const login = useLoginNoDeviceKey(params?.typed);
  const { onNext, onGesudndheitsIDLogin } = useLoginNoDeviceKeyNavigation({ isAccountRecovery: login.isAccountRecovery });
  const { biometricState, checkBiometrics } = useBiometricSensors();
  useEffect(checkBiometrics, [checkBiometrics]);
  const linked = useRecoveryCodeLoginNavigation(); // signing in with a health ID also links this device
  const healthID = useHealthIDLogin({ onConnected: () => linked.onNext(biometricState) });
  const wasRefused = params?.typed && !login.submitFormSuccess;
  return (
    <LoginForm
      isLoading={login.submitFormLoading}
      isSuccess={login.submitFormSuccess}
      error={login.submitFormError ?? (wasRefused ? formatMessage({ id: 'login.device.notlinked' }) : undefined)}
      isDisabled={!login.form.isValidData}
      savedProfile={login.savedProfile}
      emailField={login.form.emailField}
      passwordField={login.form.passwordField}
      emailFieldRef={useRef<TextInput>(null)}
      passwordFieldRef={useRef<TextInput>(null)}
      onSuccess={onNext}
      onSubmit={login.onLoginBtnPress}
      onGesundheitsIDLogin={healthID.isOffered ? onGesudndheitsIDLogin : undefined}
    />
  );
}
