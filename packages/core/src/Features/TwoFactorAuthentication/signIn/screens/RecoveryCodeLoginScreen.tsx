import { useFormatMessage } from '../../../../Language';
import { Text } from '../../../../UI/text';
import { useRecoveryCodeLoginNavigation } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { newCodeTexts, RecoveryCodeNote } from '../components/RecoveryCodeNote';
import { useRecoveryCodeLogin } from '../hooks/useRecoveryCode';

/** The new code, once the old one has linked this device. */
export function RecoveryCodeLoginScreen() {
  const formatMessage = useFormatMessage();
  const { biometricState, ...note } = useRecoveryCodeLogin();
  const { onNext } = useRecoveryCodeLoginNavigation();
  return (
    <RecoveryCodeNote
      {...note}
      texts={newCodeTexts}
      subtitle={formatMessage({ id: 'accountrecovery.2FA.newrecoverycode.header' })}
      ids={testIds.RecoveryCodeLoginScreen}
      labels={accessibilityLabels.RecoveryCodeLoginScreen}
      missingCode={<Text>Code unavailable. If you forgot to copy it, you can generate a new one later in the app.</Text>}
      onContinue={() => {
        onNext(biometricState);
      }}
    />
  );
}
