import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { InfoBlock, OTPInput } from '../../../../UI/forms';
import { ErrorNote } from '../../components/ErrorNote';
import { getServerMessage } from '../../failedRequest';
import { type usePhoneVerification } from '../hooks/usePhoneVerification';

type Names = Record<'codeTextInput' | 'resendButton', string>;

interface Props {
  verification: ReturnType<typeof usePhoneVerification>;
  /** Says which number the code went to. */
  info: string;
  ids: Names;
  /** The accessibility labels. When omitted, screen readers read the visible text. */
  labels?: Partial<Names>;
}

/** The fields for the code from the text message. */
export function PhoneCodeFields({ verification, info, ids, labels = {} }: Props) {
  const formatMessage = useFormatMessage();
  const { otpField } = verification;
  const resendProblem = getServerMessage(verification.resendVerificationCodeError, 'detail').toString();
  return (
    <>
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
      <InfoBlock title={info} style={{ marginTop: getTheme().spacing.sm }} />
      <TemplateTextButton
        title={formatMessage({ id: 'onboarding.2FA.phoneverification.sendagain' })}
        onPress={verification.resendVerificationCode}
        isLoading={verification.resendVerificationCodeLoading}
        underline={false}
        alignItems="flex-end"
        testID={ids.resendButton}
        accessibilityLabel={labels.resendButton}
      />
    </>
  );
}
