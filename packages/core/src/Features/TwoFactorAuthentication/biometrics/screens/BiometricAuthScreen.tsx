/*
 * Shows one offer in two places, during sign-up and after a device was linked. The two exported
 * screens differ only in the navigation hook that supplies `onNext` and in whether the button
 * waits for the sensor check. In the offer, both buttons lead to `onNext`: one directly, the other
 * only after a key was created and registered.
 */
import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { Header, InfoBlock } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { useToast } from '../../../../UI/toasts';
import { useBiometricAuthLoginNavigation, useBiometricAuthNavigation } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { useEnableBiometricAuth } from '../hooks/useEnableBiometricAuth';

const ids = testIds.BiometricAuthScreen;
const labels = accessibilityLabels.BiometricAuthScreen;

interface BiometricOfferProps {
  /**
   * Called after biometrics were enabled and also when the user declines, so it mustn't assume
   * that they are enabled.
   */
  onNext: () => void;
  /** True while the next step is being saved. */
  isLeaving?: boolean;
  /** Shows the button as loading until it is known whether the device has sensors. */
  isWaitingForSensors?: boolean;
}

/** Offers to enable the biometric sign-in. Shown when the user has just proven their identity in another way. */
function BiometricOffer({ onNext, isLeaving = false, isWaitingForSensors = false }: BiometricOfferProps) {
  const formatMessage = useFormatMessage();
  const { spacing } = getTheme();
  const toast = useToast();
  const { biometricState, enableBiometrics, isLoading } = useEnableBiometricAuth({
    // Runs only after the server has accepted the key and the flag is stored.
    onSuccess: () => {
      toast.success({
        title: formatMessage({ id: 'onboarding.2FA.biometricid.setup.success.toast.title' }),
        message: formatMessage({ id: 'onboarding.2FA.biometricid.setup.success.toast.text' }),
      });
      onNext();
    },
    // Doesn't call `onNext`: the user stays on this step and can try again or decline.
    onError: () => {
      toast.error({
        title: formatMessage({ id: 'onboarding.2FA.accountverification.verificationfailedtitle' }),
        message: formatMessage({ id: 'onboarding.2FA.accountverification.verificationfailedtext' }),
      });
    },
  });
  // The main button shows as loading for up to three reasons: the key is being created, the next
  // step is being saved, or, if the caller asks for it, the sensors are still being checked. The
  // second button is disabled while a key is being created, so that the user can't leave halfway.
  // The header needs an available sensor, whereas the info block is always shown.
  return (
    <MainLayout isSafeArea showEmptyBackBtn>
      <KeyboardLayout
        renderContinueBtn={() => (
          <>
            <TemplateButton
              title={formatMessage({ id: 'onboarding.2FA.biometricid.greenbutton' })}
              onPress={enableBiometrics}
              loading={isLoading || isLeaving || (isWaitingForSensors && biometricState === 'loading')}
              testID={ids.enableButton}
              accessibilityLabel={labels.enableButton}
            />
            <TemplateTextButton
              title={formatMessage({ id: 'onboarding.2FA.biometricid.whitebutton' })}
              onPress={onNext}
              disabled={isLoading}
              isLoading={isLeaving}
              testID={ids.notNowButton}
              accessibilityLabel={labels.notNowButton}
            />
          </>
        )}
      >
        {biometricState === 'available' && (
          <Header
            subtitle={formatMessage({ id: 'onboarding.2FA.biometricid.header.text' })}
            title={formatMessage({ id: 'onboarding.2FA.biometricid.title' })}
            style={{ marginBottom: spacing.md }}
          />
        )}
        <InfoBlock title={formatMessage({ id: 'onboarding.2FA.biometricid.Infobox' })} />
      </KeyboardLayout>
    </MainLayout>
  );
}

/** A step of sign-up. */
export function BiometricAuthScreen() {
  // `onNext` takes time here, and `isLoading` keeps both buttons in their loading state meanwhile.
  const { onNext, isLoading } = useBiometricAuthNavigation();
  return <BiometricOffer onNext={onNext} isLeaving={isLoading} />;
}

/** The step after a device was linked. */
export function BiometricAuthLoginScreen() {
  // The hook's result is spread as props, so its keys must match those of `BiometricOfferProps`.
  // The explicit prop comes last and therefore can't be overridden by the hook.
  return <BiometricOffer {...useBiometricAuthLoginNavigation()} isWaitingForSensors />;
}
