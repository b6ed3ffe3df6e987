/*
 * Closes the sign-up flow. Rendering the screen runs useOnboardingCompletion, whose success
 * callback logs the completion event and opens the home that matches the user's groups. Until then
 * a loading indicator is shown. On failure, both the button on the page and the overlay's error
 * action call the same tryAgain.
 */
import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ServerMetadata } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { TemplateButton } from '../../../../UI/buttons';
import { MainLayout } from '../../../../UI/layouts';
import { StatusOverlay } from '../../../../UI/overlays';
import { openHome } from '../../openHome';
import { useOnboardingCompletion } from '../hooks/useOnboardingCompletion';
import { Loading } from '../../../../UI/loading';

export function OnboardingCompleteScreen() {
  const formatMessage = useFormatMessage();
  // A ref and not state: it changes at once and without a render, so a second success callback
  // already sees it and can neither log the event twice nor open home again.
  const hasLeft = useRef(false);
  const completion = useOnboardingCompletion({
    onSuccess: ({ groups }: ServerMetadata) => {
      if (hasLeft.current) {
        return;
      }
      hasLeft.current = true;
      void fireEvent({ name: 'onboarding_completed' });
      openHome(groups);
    },
  });
  // The overlay gets success only while hasFailed is false, so a stored date combined with a
  // failure shows the error alone.
  const { hasFailed, tryAgain, loading, sendOnboardingDoneDateLoadingSuccess } = completion;
  return (
    <MainLayout isSafeArea showBackBtn={false}>
      <View style={styles.page}>
        {hasFailed ? (
          <TemplateButton
            title={formatMessage({ id: 'onboarding.2FA.biometricid.setup.biometric.failed.greenbutton' })}
            onPress={tryAgain}
          />
        ) : (
          <Loading color={getTheme().colors.primary} />
        )}
      </View>
      <StatusOverlay
        bgOpacity={1}
        loading={loading}
        success={sendOnboardingDoneDateLoadingSuccess && !hasFailed}
        successMessage={formatMessage({ id: 'onboarding.2FA.registrationend.text' })}
        error={hasFailed}
        errorMessage={formatMessage({ id: 'error.somethingWentWrong' })}
        onErrorCallToAction={tryAgain}
      />
    </MainLayout>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', padding: 16 } });
