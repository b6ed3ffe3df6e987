/*
 * Takes the code from the confirmation e-mail and leads through two requests, the check of the
 * code and the creation of the account. `useEmailVerification` reports the end of both through
 * `onComplete`, whose recovery code is handed to the next step. The errors of the two requests
 * decide whether the main button verifies or restarts, which texts appear and whether the user may
 * go back.
 */
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';

import { clearSession } from '../../../../Api';
import { useTwoFactorAuthContext } from '../../../../Account';
import { type MessageId, useFormatMessage } from '../../../../Language';
import { TemplateButton, TemplateTextButton } from '../../../../UI/buttons';
import { Header, InfoBlock, OTPInput } from '../../../../UI/forms';
import { KeyboardLayout, MainLayout } from '../../../../UI/layouts';
import { useToast } from '../../../../UI/toasts';
import { ErrorNote } from '../../components/ErrorNote';
import { getErrorResponse, isRejectedByServer } from '../../failedRequest';
import { useEmailVerificationNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { type VerificationErrorType } from '../../verificationError';
import { useEmailApp } from '../hooks/useEmailApp';
import { useEmailVerification } from '../hooks/useEmailVerification';
import { signUpPreset } from '../model/edition';

const ids = testIds.EmailVerificationScreen;
const labels = accessibilityLabels.EmailVerificationScreen;

/** Errors that are shown above the code field. For all others, the server's message is shown below it. */
const notes: Partial<Record<VerificationErrorType, MessageId>> = {
  generalError: 'onboarding.2FA.accountverification.servernotavailable',
  OTPExpired: 'onboarding.2FA.accountverification.otpExpired',
};

export function EmailVerificationScreen() {
  const formatMessage = useFormatMessage();
  const { colors, spacing } = getTheme();
  const toast = useToast();
  const step = useEmailVerificationNavigation();
  const { userMetaData, resetUserMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  // State without a setter keeps the value of the first render, so the address stays visible when
  // `restart` resets the metadata.
  const [email] = useState(userMetaData?.email); // the address that the code was sent to
  const { openEmailApp } = useEmailApp();
  const verification = useEmailVerification({
    onComplete: (recoveryCode) => {
      toast.success({
        title: formatMessage({ id: 'onboarding.2FA.accountverification.success.toast.title' }),
        message: formatMessage({ id: 'onboarding.2FA.accountverification.success.toast.text' }),
      });
      // `verification` is read when the callback runs, not when it is created. The hook must
      // therefore not call it during its own first call, when the constant has no value yet.
      step.onNext(recoveryCode, verification.biometricState);
    },
    // Shows a toast and does not navigate, so the user stays on this step.
    onDevicePossessionError: () => {
      toast.error({
        title: formatMessage({ id: 'onboarding.2FA.accountverification.verificationfailedtitle' }),
        message: formatMessage({ id: 'onboarding.2FA.accountverification.verificationfailedtext' }),
      });
    },
  });

  const { otpField, verifyEmailSuccess, isValidData } = verification;
  const problem = otpField.error?.type;
  // `undefined` without an error and also for error types that have no entry in `notes`.
  const note = problem && notes[problem];
  const isLoading = verification.verifyEmailLoading || verification.accountCreationLoading || step.isLoading;
  const isCodeExpired = getErrorResponse(verification.verifyEmailError).status === 401;
  const hasNoAttemptsLeft = problem === 'noAttemptsLeft';
  // Three dead ends: no attempts left, an expired code, or an account that the server refuses to
  // create. If creating the account fails in another way, the verify button stays and can repeat
  // that request.
  const mustRestart = hasNoAttemptsLeft || isCodeExpired || isRejectedByServer(verification.accountCreationError);
  // Example: the code was accepted and creating the account failed. If the server rejected it,
  // `mustRestart` is true and the user may leave; after another failure they may not, and can try
  // again here.
  const canLeave = !isLoading && (!verifyEmailSuccess || mustRestart); // during account creation, leaving would lose the recovery code

  const restart = async () => {
    // After an expired code, metadata and session are kept and only the navigation restarts. The
    // new-code button is hidden once the code has expired, so it takes the full reset.
    if (!isCodeExpired) {
      resetUserMetaData();
      // Must follow the reset, which would otherwise remove the preset again.
      updateUserMetaData(signUpPreset());
      // Awaited, so that the session is cleared before `onRestart` leads away.
      await clearSession(); // the device stays linked to its previous user
    }
    step.onRestart();
  };

  const restartButton = () => (
    <TemplateButton
      title={formatMessage({ id: 'onboarding.2FA.emailverification.redbutton' })}
      onPress={() => void restart()}
      loading={isLoading}
      testID={ids.restartButton}
      accessibilityLabel={labels.restartButton}
      style={{ backgroundColor: colors.darkOrange }}
    />
  );
  // A refused code keeps the button disabled for as long as its error is set. "generalError" is
  // the exception, because the same code may be sent again. Once the account exists, the button
  // stays disabled, so a second press cannot start another request.
  const verifyButton = () => (
    <TemplateButton
      title={formatMessage({ id: 'onboarding.2FA.emailverification.greenbutton' })}
      // If the code was accepted but creating the account has failed, the button only creates the account again.
      onPress={() => (verifyEmailSuccess ? verification.verifyPublicDeviceKey() : verification.verifyEmail({ code: otpField.value }))}
      disabled={isLoading || !isValidData || (problem !== undefined && problem !== 'generalError') || verification.accountCreationSuccess}
      loading={isLoading}
      testID={ids.verifyButton}
      accessibilityLabel={labels.verifyButton}
    />
  );
  // With no attempts left, the code field is read-only and the extra buttons are gone. With an
  // expired code, the field and the e-mail app button remain, but the main button can only
  // restart.
  return (
    <MainLayout isSafeArea showBackBtn={canLeave} showEmptyBackBtn={!canLeave}>
      <KeyboardLayout
        renderContinueBtn={mustRestart ? restartButton : verifyButton}
        renderExtraBottom={
          hasNoAttemptsLeft
            ? undefined
            : () => (
                <>
                  <TemplateTextButton
                    title={formatMessage({ id: 'onboarding.2FA.emailverification.openemailappbutton' })}
                    onPress={openEmailApp}
                    testID={ids.openEmailAppButton}
                    accessibilityLabel={labels.openEmailAppButton}
                  />
                  {canLeave && !mustRestart && (
                    <TemplateTextButton
                      title={formatMessage({ id: 'onboarding.2FA.emailverification.newcodebutton' })}
                      onPress={() => void restart()}
                      testID="emailVerificationScreen_newCodeButton"
                    />
                  )}
                </>
              )
        }
      >
        <Header
          step={useStepCount('EmailVerification')}
          subtitle={formatMessage({ id: 'onboarding.2FA.emailverification.header' })}
          title={formatMessage({ id: 'onboarding.2FA.emailverification.title' })}
          style={{ marginBottom: spacing.md }}
        />
        {note && <ErrorNote text={formatMessage({ id: note })} />}
        <OTPInput
          value={otpField.value}
          onChange={otpField.setValue}
          error={otpField.error?.data}
          editable={!hasNoAttemptsLeft}
          testID={ids.codeTextInput}
          accessibilityLabel={labels.codeTextInput}
        />
        <InfoBlock header={email ?? undefined} title={formatMessage({ id: 'onboarding.2FA.emailverification.infobox' })} />
      </KeyboardLayout>
    </MainLayout>
  );
}
