/*
 * Passes the user's `programType` to the saved-step navigation when the health ID onboarding
 * screen is done, and hands on its loading flag.
 */
import { useUserMetaData } from '../../../../Account';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { useSavedStep } from '../../stepNavigation/useSavedStep';

export function useHealthIDOnboardingNavigation() {
  const programType = useUserMetaData((user) => user?.programType);
  const { goOnFrom, isLoading } = useSavedStep();
  return { isLoading, onNext: () => goOnFrom(Names.GesundheitsIDOnboardingScreen, { programType }) };
}
