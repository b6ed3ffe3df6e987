/*
 * Holds the transitions of the sign-in and recovery screens: each hook returns the callbacks that
 * its screen calls when it is finished or a link is pressed. Unlike in sign-up, no checkpoints are
 * saved here, so the callbacks open the next screen directly. What a later screen needs, such as
 * the recovery code or the typed email, travels in the route params.
 */
import { prepareBeside } from '@kelvo/platform/links';

import { useUserMetaData } from '../../../Account';
import { getBiometricsEnabled, getRefreshToken } from '../../../Api';
import { ScreenNames, TwoFactorAuthenticationScreenNames as Names } from '../../../Routes';
import { LOGIN_EXISTING_USER_MORE_LINK, LOGIN_MORE_LINK, LOGIN_RECOVERY_INFO_LINK } from '../constants';
import { useSnackBarAlert } from '../hooks/useSnackBarAlert';
import { useStepNavigation } from '../hooks/useStepNavigation';
import { homeOf } from '../openHome';
import { type BiometricState } from '../signUp/model/signUpFlow';

export function useLoginNavigation() {
  const { open, replace } = useStepNavigation();
  return {
    onNext: () => open(Names.LoginComplete),
    onDevicePossessionError: () => open(Names.Login),
    /** Without a `provider`, the user selects their insurer first. */
    onGesundheitsIDLogin: (provider?: string | null) => {
      // A known provider skips the selector. For example, the provider "abc" opens the login
      // screen with { id: "abc" }, while null or undefined opens the selector. prepareBeside runs
      // only on the direct path, and before the screen opens.
      if (provider) {
        prepareBeside();
        open(Names.GesundheitsIDLoginScreen, { provider: { id: provider }, type: 'login' });
      } else {
        open(Names.GesundheitsIDProviderSelectorScreen, { type: 'login' });
      }
    },
    /** Passes the typed text on, so that the user doesn't have to enter it again. */
    onDeviceRefused: (typed?: { email: string; password: string }) => replace(Names.LoginNoDeviceKey, { typed }),
  };
}

/** `isAccountRecovery`: the account is linked to another device. */
export function useLoginNoDeviceKeyNavigation({ isAccountRecovery }: { isAccountRecovery: boolean }) {
  const { open } = useStepNavigation();
  return {
    // An account linked to another device must go through the recovery code entry, which
    // LoginInfoAccountRecovery leads to. Otherwise LoginInfo continues straight to the device key
    // setup. Both paths meet again at DeviceKeySetup.
    onNext: () => open(isAccountRecovery ? Names.LoginInfoAccountRecovery : Names.LoginInfo),
    onGesudndheitsIDLogin: () => open(Names.GesundheitsIDProviderSelectorScreen, { type: 'login' }),
  };
}

export function useLoginFormNavigation(email: string) {
  const { open } = useStepNavigation();
  return { onForgotPassword: () => open(Names.ForgotPassword, { email }) };
}

export function useLoginInfoNavigation() {
  const { open } = useStepNavigation();
  const { onPressLink } = useSnackBarAlert();
  return {
    onNext: () => open(Names.DeviceKeySetup),
    onMore: () => onPressLink(LOGIN_EXISTING_USER_MORE_LINK),
  };
}

export function useLoginInfoAccountRecoveryNavigation() {
  const { open } = useStepNavigation();
  const { onPressLink } = useSnackBarAlert();
  return {
    onNext: () => open(Names.CodeEntryRecovery),
    onCancel: () => open(Names.LoginNoDeviceKey),
    onMore: () => onPressLink(LOGIN_MORE_LINK),
  };
}

export function useCodeEntryRecoveryNavigation() {
  const { open } = useStepNavigation();
  const { onPressLink } = useSnackBarAlert();
  return {
    onNext: () => open(Names.DeviceKeySetup),
    onInfo: () => onPressLink(LOGIN_RECOVERY_INFO_LINK),
  };
}

export function useDeviceKeySetupNavigation() {
  const { open } = useStepNavigation();
  // The code is optional, so the screen that receives it must cope with undefined.
  return { onNext: (recoveryCode?: string) => open(Names.RecoveryCodeLogin, { recoveryCode }) };
}

export function useRecoveryCodeLoginNavigation() {
  const { open } = useStepNavigation();
  return {
    // Decides whether to offer biometrics. All three conditions must hold: with "available" and a
    // refresh token but biometrics already "enabled", isOffered is false and the user goes
    // straight to LoginComplete.
    onNext: (biometricState: BiometricState) => {
      // A user who has just completed an interrupted linking has no session yet, and biometrics can't be enabled without one.
      const isOffered = biometricState === 'available' && Boolean(getRefreshToken()) && getBiometricsEnabled() !== 'enabled';
      open(isOffered ? Names.BiometricAuthLogin : Names.LoginComplete);
    },
  };
}

export function useBiometricAuthLoginNavigation() {
  const { open } = useStepNavigation();
  return { onNext: () => open(Names.LoginComplete) };
}

export function useRecoveryCodeConfirmationNavigation() {
  const { open, goBack } = useStepNavigation();
  const { onPressLink } = useSnackBarAlert();
  return {
    // The code is handed on as a param, because the profile screen that follows has no other
    // source for it in this hook.
    onNext: (recoveryCode: string) => open(Names.RecoveryCodeProfile, { recoveryCode }),
    onCancel: goBack,
    onMore: () => onPressLink(LOGIN_RECOVERY_INFO_LINK),
  };
}

export function useRecoveryCodeProfileNavigation() {
  const { open } = useStepNavigation();
  // The home is derived from the user's groups by homeOf, as it can differ between users. homeOf
  // must accept undefined, which it gets while there is no user metadata.
  const home = useUserMetaData((user) => homeOf(user?.groups));
  // Opens the home navigator with Profile as its nested screen, so the user leaves the recovery
  // code steps for their profile and not for the home's start screen.
  return { onNext: () => open(home, { screen: ScreenNames.Profile, pop: true }) };
}
