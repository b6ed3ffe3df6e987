import { useFormatMessage } from '../../../../Language';
import { useRecoveryCodeNavigation, useRecoveryCodeProfileNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { firstCodeTexts, newCodeTexts, RecoveryCodeNote } from '../components/RecoveryCodeNote';
import { RequestFailed } from '../components/RequestFailed';
import { useRecoveryCode } from '../hooks/useRecoveryCode';

/** What the sign-up step and the screen behind the profile share. */
function useNote() {
  const formatMessage = useFormatMessage();
  const { onRetry, biometricState, isReplacement, ...note } = useRecoveryCode();
  return {
    biometricState,
    note: {
      ...note,
      texts: isReplacement ? newCodeTexts : firstCodeTexts,
      subtitle: formatMessage({ id: 'onboarding.2FA.recoverycode.header.text' }),
      ids: testIds.RecoveryCodeScreen,
      labels: accessibilityLabels.RecoveryCodeScreen,
      missingCode: onRetry && <RequestFailed onRetry={onRetry} />,
    } as const,
  };
}

/** The step of sign-up behind the confirmed e-mail address. */
export function RecoveryCodeScreen() {
  const { biometricState, note } = useNote();
  const { onNext, isLoading } = useRecoveryCodeNavigation();
  return (
    <RecoveryCodeNote
      {...note}
      step={useStepCount('RecoveryCode')}
      isLoading={isLoading}
      onContinue={() => {
        onNext(biometricState);
      }}
    />
  );
}

/** A code that was asked for in the profile. */
export function RecoveryCodeProfileScreen() {
  const { note } = useNote();
  const { onNext } = useRecoveryCodeProfileNavigation();
  return <RecoveryCodeNote {...note} onContinue={onNext} />;
}
