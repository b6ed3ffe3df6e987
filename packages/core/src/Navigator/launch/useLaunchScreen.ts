import { restoreAfterDeletion } from '@kelvo/app-config/constants';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { useCallback, useRef } from 'react';

import { clearSession, isSessionRefused, type ServerMetadata } from '../../Api';
import {
  finishLinking,
  hasUnnotedCode,
  isDeviceLinked,
  openHome,
  useAppDataInit,
  useCheckpointNavigation,
  useLoadUserData,
} from '../../Features/TwoFactorAuthentication';
import { replaceRoot, ScreenNames, type TwoFactorAuthenticationScreenNames } from '../../Routes';
import { checkUserSession } from './checkUserSession';
import { ServerUnreachableError, UserSessionStatus } from './sessionStatus';

type SignInScreen = keyof typeof TwoFactorAuthenticationScreenNames;

/** Opens the sign-in screen on top of the welcome screen, so that another person can go back and start there. */
const openSignIn = (screen?: SignInScreen, params?: object) => {
  replaceRoot(ScreenNames.TwoFactorAuthentication, screen && { screen, params, initial: false });
};

async function signOutTo(screen: SignInScreen, params?: object) {
  await clearSession();
  await plainStore.set(restoreAfterDeletion, 'true').catch(() => undefined); // a full disk must not block the sign-in
  openSignIn(screen, params);
}

/** Ends the session and opens the sign-in screen that fits this device. */
async function signOut() {
  const recoveryCode = await finishLinking();
  if (recoveryCode) {
    return signOutTo('RecoveryCodeLogin', { recoveryCode }); // shows the new code; the sign-in follows
  }
  return signOutTo(isDeviceLinked() ? 'Login' : 'LoginNoDeviceKey');
}

/** Finds out who is starting the app, and opens the screen that fits. Rejects when the server can't be reached. */
export function useLaunchScreen(): { checkUserState: () => Promise<void> } {
  const answer = useRef<{ resolve: (metadata: ServerMetadata) => void; reject: (error: unknown) => void }>(undefined);
  const appData = useAppDataInit();
  const userData = useLoadUserData({
    onSuccess: (metadata) => answer.current?.resolve(metadata),
    onError: (error) => answer.current?.reject(error),
  });
  const { getOnboardingStep } = useCheckpointNavigation();

  const openSignedIn = useCallback(
    async (known?: ServerMetadata) => {
      try {
        const account = await new Promise<ServerMetadata>((resolve, reject) => {
          answer.current = { resolve, reject };
          userData.load(known);
        });
        if (!isDeviceLinked()) {
          openSignIn('LoginInfo');
          return;
        }
        if (hasUnnotedCode()) {
          openSignIn('RecoveryCodeLogin');
          return;
        }
        appData.load(account);
        openHome(account.groups);
      } catch (cause) {
        if (!isSessionRefused(cause)) {
          throw new ServerUnreachableError('The account could not be loaded', { cause });
        }
        await signOut();
      }
    },
    [appData, userData],
  );

  const checkUserState = useCallback(async () => {
    const { status, account } = await checkUserSession();
    switch (status) {
      case UserSessionStatus.DELETING:
        return replaceRoot(ScreenNames.DeleteAccount);
      case UserSessionStatus.LOGGED_IN:
        return openSignedIn(account);
      case UserSessionStatus.LOGGED_OUT:
      case UserSessionStatus.LOGGED_OUT_NO_DEVICE_KEY:
        return signOut();
      case UserSessionStatus.NOT_ONBOARDED:
        return getOnboardingStep();
      case UserSessionStatus.NO_DATA:
        return openSignIn();
    }
  }, [getOnboardingStep, openSignedIn]);

  return { checkUserState };
}
