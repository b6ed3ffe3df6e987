import { type RouteProp, useRoute } from '@react-navigation/native';

import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { InfoBlock, InputTypes, PaperTextInput } from '../../../../UI/forms';
import { Text } from '../../../../UI/text';
import { ErrorNote } from '../../components/ErrorNote';
import { accessibilityLabels, testIds } from '../../testIds';
import { ResetForm } from '../components/ResetForm';
import { useEnterPin } from '../hooks/useEnterPin';

const ids = testIds.EnterPinScreen;
const labels = accessibilityLabels.EnterPinScreen;

/** The second step to a new password: the code from the mail. */
export function EnterPinScreen() {
  const formatMessage = useFormatMessage();
  const { params } = useRoute<RouteProp<Record<'pin', { email: string; txId: string }>>>();
  const { form, isLoading, error, resendError, onSubmitPin, onNext, ...resend } = useEnterPin(params.email, params.txId);
  return (
    <ResetForm
      title={formatMessage({ id: 'passwordreset.pin.header.title' })}
      description={formatMessage({ id: 'passwordreset.pin.header.subtitle' }, { email: params.email })}
      isLoading={isLoading}
      onNext={onNext}
      error={error}
      button={{
        title: formatMessage({ id: 'passwordreset.pin.submit.button' }),
        onPress: onSubmitPin,
        isDisabled: !form.isValidData,
        testID: ids.submitButton,
        accessibilityLabel: labels.submitButton,
      }}
    >
      {resendError && <ErrorNote text={resendError} />}
      <PaperTextInput
        {...form.pinField}
        placeholder={formatMessage({ id: 'passwordreset.pin.input.placeholder' })}
        inputType={InputTypes.other}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        // eslint-disable-next-line jsx-a11y/no-autofocus -- the code is all that is asked
        autoFocus
        maxLength={6}
        returnKeyClick={onSubmitPin}
        testID={ids.pinTextInput}
        accessibilityLabel={labels.pinTextInput}
      />
      <InfoBlock title={formatMessage({ id: 'passwordreset.pin.help.text' })} showIcon={false} />
      <Resend {...resend} />
    </ResetForm>
  );
}

type ResendProps = Pick<ReturnType<typeof useEnterPin>, 'onResendCode' | 'onStartAnew' | 'resendCountdown' | 'resendLoading'>;

/** Lets the user request another code one minute after the last one. */
function Resend({ onStartAnew, onResendCode, resendCountdown, resendLoading }: ResendProps) {
  const formatMessage = useFormatMessage();
  if (resendCountdown > 0 && !onStartAnew) {
    return (
      <Text type="small" style={{ textAlign: 'center', marginTop: 24 }}>
        {formatMessage({ id: 'passwordreset.pin.resend.countdown' }, { seconds: resendCountdown })}
      </Text>
    );
  }
  return (
    <TemplateTextButton
      title={formatMessage({ id: onStartAnew ? 'passwordreset.pin.error.restart' : 'passwordreset.pin.resend.button' })}
      onPress={onStartAnew ?? onResendCode}
      isLoading={resendLoading}
      testID={ids.resendButton}
      accessibilityLabel={labels.resendButton}
    />
  );
}
