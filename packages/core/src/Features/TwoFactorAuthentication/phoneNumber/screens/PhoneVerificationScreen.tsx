import { useFormatMessage } from '../../../../Language';
import { StepScreen } from '../../signUp/components/StepScreen';
import { useStepCount } from '../../stepNavigation';
import { usePhoneVerificationNavigation } from '../../stepNavigation/studySteps';
import { accessibilityLabels, testIds } from '../../testIds';
import { PhoneCodeFields } from '../components/PhoneCodeFields';
import { usePhoneVerification } from '../hooks/usePhoneVerification';

const ids = { ...testIds.PhoneVerificationScreen, ...testIds.phoneVerificationScreen };
const labels = { ...accessibilityLabels.PhoneVerificationScreen, ...accessibilityLabels.phoneVerificationScreen };

export function PhoneVerificationScreen() {
  const formatMessage = useFormatMessage();
  const { onNext, isLoading } = usePhoneVerificationNavigation();
  const verification = usePhoneVerification({ onSuccess: onNext });
  const { verifyPhoneSuccess } = verification;
  return (
    <StepScreen
      hasBackButton
      step={useStepCount('PhoneVerification')}
      subtitle={formatMessage({ id: 'onboarding.2FA.phoneverification.header.text' })}
      title={formatMessage({ id: 'onboarding.2FA.phoneverification.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.phoneverification.greenbutton' })}
      // A code works only once. If it was accepted but saving the next step failed, or if the user came back, the button only continues.
      onPress={verifyPhoneSuccess ? onNext : verification.onVerifyBtnPress}
      isDisabled={verification.isContinueBtnDisabled && !verifyPhoneSuccess}
      isLoading={verification.verifyPhoneLoading || isLoading}
      testID={ids.verifyButton}
      accessibilityLabel={labels.verifyButton}
    >
      <PhoneCodeFields
        verification={verification}
        info={formatMessage({ id: 'onboarding.2FA.phoneverification.infobox' }, { phoneNumber: verification.formattedPhoneNumber })}
        ids={ids}
        labels={labels}
      />
    </StepScreen>
  );
}
