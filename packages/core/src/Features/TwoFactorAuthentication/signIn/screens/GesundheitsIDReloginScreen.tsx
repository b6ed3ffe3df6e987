import { getTheme } from '@kelvo/theme';
import { useEffect, useEffectEvent } from 'react';

import { getPreferedProvider } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { Header } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { StatusOverlay } from '../../../../UI/overlays';
import { Text } from '../../../../UI/text';
import { useLoginWithBiometrics } from '../../biometrics/hooks/useLoginWithBiometrics';
import { useLoginNavigation } from '../../stepNavigation';
import { testIds } from '../../testIds';
import { ReloginNote } from '../components/ReloginNote';
import { useHealthIDLogin } from '../hooks/useHealthIDLogin';

/** The sign-in for users without a password, with a health ID or biometrics. */
export function GesundheitsIDReloginScreen() {
  const formatMessage = useFormatMessage();
  const { onNext, onGesundheitsIDLogin } = useLoginNavigation();
  const { savedProfile } = useHealthIDLogin({ onConnected: onNext });
  const biometrics = useLoginWithBiometrics({ onSuccess: onNext });
  const begin = useEffectEvent(biometrics.autoLoginWithBiometrics);
  useEffect(() => {
    void begin();
  }, []);
  return (
    <MainLayout isSafeArea showEmptyBackBtn>
      <StatusOverlay loading={biometrics.isLoading} />
      <KeyboardLayout
        renderContinueBtn={() => (
          <>
            <TemplateButton
              title={formatMessage({ id: 'login.gesundheits-IDonly.login-via-gesundheits-id.button' })}
              onPress={() => onGesundheitsIDLogin(getPreferedProvider())}
              testID="login-via-gesundheits-id-button"
              accessibilityLabel="Login via Gesundheits-ID"
            />
            {biometrics.biometricsEnabled && (
              <TemplateTextButton
                title={formatMessage({ id: 'login.knownuser.loginwithbiometrics.button' })}
                onPress={biometrics.startLoginWithBiometrics}
                testID={testIds.LoginScreen.biometricButton}
              />
            )}
          </>
        )}
      >
        <Header title={formatMessage({ id: 'login.unknownuser.header' })} style={{ marginBottom: getTheme().spacing.md }} />
        {Boolean(savedProfile?.nickname) && (
          <Text type="small" style={{ color: getTheme().colors.grey }}>
            {savedProfile?.nickname}
          </Text>
        )}
        <ReloginNote />
      </KeyboardLayout>
    </MainLayout>
  );
}
