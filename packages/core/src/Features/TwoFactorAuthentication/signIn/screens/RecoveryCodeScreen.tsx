import { useFormatMessage } from '../../../../Language';
import { useRecoveryCodeNavigation, useRecoveryCodeProfileNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { firstCodeTexts, newCodeTexts, RecoveryCodeNote } from '../components/RecoveryCodeNote';
import { RequestFailed } from '../components/RequestFailed';
import { useRecoveryCode } from '../hooks/useRecoveryCode';

/** Shared by the sign-up step and the screen that the profile opens. */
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

/** The step of sign-up after the e-mail address is confirmed. */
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

/** Shows a recovery code that the user has requested in the profile. */
export function RecoveryCodeProfileScreen() {
  const { note } = useNote();
  const { onNext } = useRecoveryCodeProfileNavigation();
  return <RecoveryCodeNote {...note} onContinue={onNext} />;
}
