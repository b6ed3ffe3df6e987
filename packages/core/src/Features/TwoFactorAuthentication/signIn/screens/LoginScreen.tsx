import { useEffect, useEffectEvent, useRef } from 'react';
import { type TextInput } from 'react-native';

import { getPreferedProvider, useAuthType } from '../../../../Api';
import { useLoginWithBiometrics } from '../../biometrics/hooks/useLoginWithBiometrics';
import { useLoginNavigation } from '../../stepNavigation';
import { LoginForm } from '../components/LoginForm';
import { useHealthIDLogin } from '../hooks/useHealthIDLogin';
import { useLoginWithEmailAndPassword } from '../hooks/useLoginWithEmailAndPassword';

/** The sign-in on the device that the account is linked to. */
export function LoginScreen() {
  const { onNext, onDeviceRefused, onGesundheitsIDLogin } = useLoginNavigation();
  const login = useLoginWithEmailAndPassword({ onSuccess: onNext, onDeviceRefused });
  const biometrics = useLoginWithBiometrics({ onSuccess: onNext });
  const { isOffered } = useHealthIDLogin({ onConnected: onNext });
  const authType = useAuthType();
  const hasHealthID = authType !== 'email/password';
  const begin = useEffectEvent(biometrics.autoLoginWithBiometrics);
  useEffect(() => {
    void begin();
  }, []);
  return (
    <LoginForm
      isLoading={login.isLoading || biometrics.isLoading}
      isSuccess={false} // the next screen opens immediately and shows its own progress
      error={biometrics.error ?? login.error}
      isDisabled={!login.form.isValidData}
      savedProfile={login.savedProfile}
      emailField={login.form.emailField}
      passwordField={login.form.passwordField}
      emailFieldRef={useRef<TextInput>(null)}
      passwordFieldRef={useRef<TextInput>(null)}
      onSubmit={() => {
        biometrics.forgetError();
        login.onLoginWithEmailAndPassword();
      }}
      onBiometric={
        biometrics.biometricsEnabled
          ? () => {
              login.forgetError();
              biometrics.startLoginWithBiometrics();
            }
          : undefined
      }
      onGesundheitsIDLogin={
        isOffered && hasHealthID ? () => onGesundheitsIDLogin(authType === 'combined' ? getPreferedProvider() : undefined) : undefined
      }
    />
  );
}
