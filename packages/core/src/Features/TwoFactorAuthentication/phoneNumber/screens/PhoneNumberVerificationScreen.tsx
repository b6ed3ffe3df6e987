import { useFormatMessage } from '../../../../Language';
import { ScreenNames } from '../../../../Routes';
import { useSteps } from '../../hooks/useSteps';
import { StepScreen } from '../../signUp/components/StepScreen';
import { PhoneCodeFields } from '../components/PhoneCodeFields';
import { usePhoneVerification } from '../hooks/usePhoneVerification';

const ids = {
  verifyButton: 'profile_phone_verification_continue_button',
  codeTextInput: 'profile_phone_number_verification_input',
  resendButton: 'profile_phone_verification_resend_button',
};
const labels = {
  verifyButton: 'profile phone verification continue button',
  codeTextInput: 'profile phone number verification input',
  resendButton: 'profile phone verification resend button',
};

/** Takes the code that went to the new number. */
export function PhoneNumberVerificationScreen() {
  const formatMessage = useFormatMessage();
  const { open } = useSteps();
  const verification = usePhoneVerification({ onSuccess: () => open(ScreenNames.Profile) });
  return (
    <StepScreen
      subtitle={formatMessage({ id: 'profile.changephonenumber.header' })}
      title={formatMessage({ id: 'profile.changephonenumber.verificationcode.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.phoneverification.greenbutton' })}
      onPress={verification.onVerifyBtnPress}
      isDisabled={verification.isContinueBtnDisabled}
      isLoading={verification.verifyPhoneLoading}
      testID={ids.verifyButton}
      accessibilityLabel={labels.verifyButton}
    >
      <PhoneCodeFields
        verification={verification}
        info={formatMessage(
          { id: 'profile.changephonenumber.verificationcode.infotext' },
          { phoneNumber: verification.formattedPhoneNumber },
        )}
        ids={ids}
        labels={labels}
      />
    </StepScreen>
  );
}
