import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { ErrorNote } from '../../components/ErrorNote';

/** Replaces data that could not be loaded. */
export function RequestFailed({ onRetry }: { onRetry: () => void }) {
  const formatMessage = useFormatMessage();
  return (
    <>
      <ErrorNote text={formatMessage({ id: 'error.somethingWentWrong' })} />
      <TemplateTextButton
        title={formatMessage({ id: 'onboarding.2FA.biometricid.setup.biometric.failed.greenbutton' })}
        onPress={onRetry}
        testID="signIn_retryButton"
      />
    </>
  );
}
