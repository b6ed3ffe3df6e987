import { useFormatMessage } from '../../../../Language';
import { ScreenNames } from '../../../../Routes';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { StepScreen } from '../../signUp/components/StepScreen';
import { PhoneCodeFields } from '../components/PhoneCodeFields';
import { usePhoneVerification } from '../hooks/usePhoneVerification';

const ids = {
  verifyButton: 'profile_phone_verification_continue_button',
  codeTextInput: 'profile_phone_number_verification_input',
  resendButton: 'profile_phone_verification_resend_button',
};

/** The user enters the code that was sent to their new phone number. */
export function PhoneNumberVerificationScreen() {
  const formatMessage = useFormatMessage();
  const { open, isStillHere } = useStepNavigation();
  const verify = formatMessage({ id: 'onboarding.2FA.phoneverification.greenbutton' });
  const verification = usePhoneVerification({
    onSuccess: () => {
      if (isStillHere()) {
        open(ScreenNames.Profile);
      }
    },
  });
  return (
    <StepScreen
      subtitle={formatMessage({ id: 'profile.changephonenumber.header' })}
      title={formatMessage({ id: 'profile.changephonenumber.verificationcode.title' })}
      buttonTitle={verify}
      // A code works only once. If the user has left before it was accepted and comes back, the button only continues.
      onPress={verification.verifyPhoneSuccess ? () => open(ScreenNames.Profile) : verification.onVerifyBtnPress}
      isDisabled={verification.isContinueBtnDisabled && !verification.verifyPhoneSuccess}
      isLoading={verification.verifyPhoneLoading}
      testID={ids.verifyButton}
      accessibilityLabel={verify}
    >
      <PhoneCodeFields
        verification={verification}
        info={formatMessage(
          { id: 'profile.changephonenumber.verificationcode.infotext' },
          { phoneNumber: verification.formattedPhoneNumber },
        )}
        ids={ids}
      />
    </StepScreen>
  );
}
