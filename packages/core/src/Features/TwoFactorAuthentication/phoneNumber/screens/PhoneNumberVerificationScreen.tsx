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
  const { open } = useStepNavigation();
  const verify = formatMessage({ id: 'onboarding.2FA.phoneverification.greenbutton' });
  const verification = usePhoneVerification({ onSuccess: () => open(ScreenNames.Profile) });
  return (
    <StepScreen
      subtitle={formatMessage({ id: 'profile.changephonenumber.header' })}
      title={formatMessage({ id: 'profile.changephonenumber.verificationcode.title' })}
      buttonTitle={verify}
      onPress={verification.onVerifyBtnPress}
      isDisabled={verification.isContinueBtnDisabled}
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
