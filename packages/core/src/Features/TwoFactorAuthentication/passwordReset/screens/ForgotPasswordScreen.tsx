import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { InfoBlock } from '../../../../UI/forms';
import { PaperEmailInput } from '../../components/PaperEmailInput';
import { accessibilityLabels, testIds } from '../../testIds';
import { ResetForm } from '../components/ResetForm';
import { useForgotPassword } from '../hooks/useForgotPassword';

const ids = testIds.ForgotPasswordScreen;
const labels = accessibilityLabels.ForgotPasswordScreen;

/** The first step to a new password: the e-mail address to which the code is sent. */
export function ForgotPasswordScreen() {
  const formatMessage = useFormatMessage();
  const { spacing } = getTheme();
  const { form, isLoading, isSuccess, error, onSubmitForgotPassword, onNext } = useForgotPassword();
  return (
    <ResetForm
      title={formatMessage({ id: 'passwordreset.forgot.header.title' })}
      description={formatMessage({ id: 'passwordreset.forgot.header.subtitle' })}
      isLoading={isLoading}
      isSuccess={isSuccess}
      onNext={onNext}
      error={error}
      button={{
        title: formatMessage({ id: 'passwordreset.forgot.submit.button' }),
        onPress: onSubmitForgotPassword,
        isDisabled: !form.isValidData,
        testID: ids.submitButton,
        accessibilityLabel: labels.submitButton,
      }}
    >
      {isSuccess && (
        <InfoBlock title={formatMessage({ id: 'passwordreset.forgot.success.message' })} style={{ marginBottom: spacing.sm }} />
      )}
      <PaperEmailInput
        {...form.emailField}
        placeholder={formatMessage({ id: 'passwordreset.forgot.email.placeholder' })}
        // eslint-disable-next-line jsx-a11y/no-autofocus -- the address is all that is asked
        autoFocus
        returnKeyClick={onSubmitForgotPassword}
        testID={ids.emailTextInput}
        accessibilityLabel={labels.emailTextInput}
      />
      <InfoBlock title={formatMessage({ id: 'passwordreset.forgot.help.text' })} showIcon={false} />
    </ResetForm>
  );
}
