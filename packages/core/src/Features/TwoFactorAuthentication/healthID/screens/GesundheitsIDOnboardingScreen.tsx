import { getTheme } from '@kelvo/theme';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { setAuthType } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { Header, InfoBlock } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { LoadingAnimation } from '../../../../UI/overlays';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { useGesundheitsIdConnectedListener } from '../events';
import { useHealthIDOnboardingNavigation } from '../hooks/useHealthIDOnboardingNavigation';

/** The step of sign-up that offers the health ID as an additional sign-in method. */
export function GesundheitsIDOnboardingScreen() {
  const formatMessage = useFormatMessage();
  const { open } = useStepNavigation();
  const { onNext, isLoading } = useHealthIDOnboardingNavigation();
  const [state, setState] = useState<'idle' | 'connecting'>('idle');
  useFocusEffect(useCallback(() => setState('idle'), []));
  useGesundheitsIdConnectedListener(() => {
    void setAuthType('combined');
    onNext();
  });
  if (state === 'connecting') {
    return (
      <View style={styles.middle}>
        <LoadingAnimation />
      </View>
    );
  }
  return (
    <MainLayout isSafeArea showEmptyBackBtn>
      <KeyboardLayout
        renderContinueBtn={() => (
          <>
            <TemplateButton
              title={formatMessage({ id: 'onboarding.2FA.healthID.greenbutton' })}
              onPress={() => {
                setState('connecting');
                open(Names.GesundheitsIDConfirmationScreen, { type: 'link' });
              }}
              loading={isLoading}
              testID="healthid-auth-screen-enable-button"
            />
            <TemplateTextButton
              title={formatMessage({ id: 'onboarding.2FA.healthID.whitebutton' })}
              onPress={onNext}
              isLoading={isLoading}
              testID="healthid-auth-screen-not-now-button"
            />
          </>
        )}
      >
        <Header
          subtitle={formatMessage({ id: 'onboarding.2FA.healthID.header.text' })}
          title={formatMessage({ id: 'onboarding.2FA.healthID.title' })}
          style={{ marginBottom: getTheme().spacing.md }}
        />
        <InfoBlock title={formatMessage({ id: 'onboarding.2FA.healthID.Infobox' })} />
      </KeyboardLayout>
    </MainLayout>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
