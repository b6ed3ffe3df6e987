import { useFormatMessage } from '../../../../Language';
import { useRecoveryCodeLoginNavigation } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { newCodeTexts, RecoveryCodeNote } from '../components/RecoveryCodeNote';
import { RequestFailed } from '../components/RequestFailed';
import { useRecoveryCode } from '../hooks/useRecoveryCode';

/** Shows the new recovery code after this device was linked, or after a sign-in if the user has not written down the last one. */
export function RecoveryCodeLoginScreen() {
  const formatMessage = useFormatMessage();
  const { biometricState, onRetry, isReplacement: _, ...note } = useRecoveryCode();
  const { onNext } = useRecoveryCodeLoginNavigation();
  return (
    <RecoveryCodeNote
      {...note}
      texts={newCodeTexts}
      subtitle={formatMessage({ id: 'accountrecovery.2FA.newrecoverycode.header' })}
      ids={testIds.RecoveryCodeLoginScreen}
      labels={accessibilityLabels.RecoveryCodeLoginScreen}
      missingCode={onRetry && <RequestFailed onRetry={onRetry} />}
      onContinue={() => {
        onNext(biometricState);
      }}
    />
  );
}
