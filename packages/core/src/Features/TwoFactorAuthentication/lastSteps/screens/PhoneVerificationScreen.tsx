/*
 * Lets the user enter the code sent to their phone, verify it or request another.
 * usePhoneVerification owns the code field and both requests; its success callback shows a toast
 * and then starts the navigation. Once verification has succeeded, the main button changes its
 * role and only navigates. Problems with the verification and with resending are shown as separate
 * notes.
 */
import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { InfoBlock, OTPInput } from '../../../../UI/forms';
import { useToast } from '../../../../UI/toasts';
import { ErrorNote } from '../../components/ErrorNote';
import { messageOf } from '../../failedRequest';
import { StepScreen } from '../../signUp/components/StepScreen';
import { usePhoneVerificationNavigation } from '../../stepNavigation/studySteps';
import { accessibilityLabels, testIds } from '../../testIds';
import { usePhoneStepCount } from '../hooks/usePhoneStepCount';
import { usePhoneVerification } from '../hooks/usePhoneVerification';

const ids = testIds.PhoneVerificationScreen;
const labels = accessibilityLabels.PhoneVerificationScreen;

export function PhoneVerificationScreen() {
  const formatMessage = useFormatMessage();
  const toast = useToast();
  // The navigation has its own loading flag, because it can still be running, or can fail, after
  // the code has been accepted.
  const { onNext, isLoading } = usePhoneVerificationNavigation();
  // verifyPhoneSuccess is taken out by name because it decides both what the button does and
  // whether it is enabled. If the continue button counts as disabled but the phone is already
  // verified, true && !true gives false, so the user can still go on.
  const { otpField, verifyPhoneSuccess, ...verification } = usePhoneVerification({
    // Runs for the verification itself. A later press that only repeats the navigation calls
    // onNext directly, so the success toast is not shown a second time.
    onSuccess: () => {
      toast.success({
        title: formatMessage({ id: 'onboarding.2FA.phoneverification.success.toast.title' }),
        message: formatMessage({ id: 'onboarding.2FA.phoneverification.success.toast.text' }),
      });
      onNext();
    },
  });
  // The message is turned into a string so that it can be compared with '' and passed on as text.
  // An empty result hides the note.
  const resendProblem = messageOf(verification.resendVerificationCodeError, 'detail').toString();
  // Only an error of type generalError gets a note at the top. The data of an error goes to the
  // code input, which displays it at the field. The step count hook in this JSX must run on each
  // render, so no early return may come before it.
  return (
    <StepScreen
      hasBackButton
      step={usePhoneStepCount('phoneverification')}
      subtitle={formatMessage({ id: 'onboarding.2FA.phoneverification.header.text' })}
      title={formatMessage({ id: 'onboarding.2FA.phoneverification.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.phoneverification.greenbutton' })}
      // A code works once. When only the next step could not be saved, or the user came back, there is nothing left to verify.
      onPress={verifyPhoneSuccess ? onNext : verification.onVerifyBtnPress}
      isDisabled={verification.isContinueBtnDisabled && !verifyPhoneSuccess}
      isLoading={verification.verifyPhoneLoading || isLoading}
      testID={ids.verifyButton}
      accessibilityLabel={labels.verifyButton}
    >
      {otpField.error?.type === 'generalError' && (
        <ErrorNote text={formatMessage({ id: 'onboarding.2FA.phoneverification.error.server' })} />
      )}
      {resendProblem !== '' && <ErrorNote text={resendProblem} />}
      <OTPInput
        value={otpField.value}
        onChange={otpField.setValue}
        error={otpField.error?.data}
        testID={ids.codeTextInput}
        accessibilityLabel={labels.codeTextInput}
      />
      <InfoBlock
        title={formatMessage({ id: 'onboarding.2FA.phoneverification.infobox' }, { phoneNumber: verification.formattedPhoneNumber })}
        style={{ marginTop: getTheme().spacing.sm }}
      />
      <TemplateTextButton
        title={formatMessage({ id: 'onboarding.2FA.phoneverification.sendagain' })}
        onPress={verification.resendVerificationCode}
        isLoading={verification.resendVerificationCodeLoading}
        underline={false}
        alignItems="flex-end"
        testID={testIds.phoneVerificationScreen.resendButton}
        accessibilityLabel={accessibilityLabels.phoneVerificationScreen.resendButton}
      />
    </StepScreen>
  );
}
