import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { useStepNavigation } from '../../hooks/useStepNavigation';

export function usePasswordResetNavigation() {
  const { open, isStillHere } = useStepNavigation();
  return {
    isStillHere,
    onForgotPassword: (email?: string) => open(Names.ForgotPassword, email ? { email } : undefined),
    onEnterPin: (email: string, txId: string) => open(Names.EnterPin, { email, txId }),
    onEnterRecoveryCode: (rstToken: string) => open(Names.EnterRecoveryCode, { rstToken }),
    onShowRecoveryCodes: (code: string) => open(Names.ShowRecoveryCodes, { code }),
    onLoginComplete: () => open(Names.LoginComplete),
  };
}
