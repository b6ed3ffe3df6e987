import { CONTROL_GROUP, restoreAfterDeletion } from '@kelvo/app-config/constants';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { useCallback, useRef } from 'react';

import { type ServerMetadata, SHAM_APP_COMPLETED } from '../../Account';
import { clearSession, getDeviceKey, isSessionRefused } from '../../Api';
import { useAppDataInit, useCheckpointNavigation, useLoadUserData } from '../../Features/TwoFactorAuthentication';
import { replaceRoot, ScreenNames, TwoFactorAuthenticationScreenNames } from '../../Routes';
import { checkUserSession } from './checkUserSession';
import { ServerUnreachableError, UserSessionStatus } from './sessionStatus';

type SignInScreen = 'Login' | 'LoginNoDeviceKey' | 'LoginInfo';

const openSignIn = (screen?: SignInScreen) => {
  replaceRoot(ScreenNames.TwoFactorAuthentication, screen && { screen: TwoFactorAuthenticationScreenNames[screen] });
};

async function signOutTo(screen: SignInScreen) {
  await clearSession();
  await plainStore.set(restoreAfterDeletion, 'true');
  openSignIn(screen);
}

function openApp({ groups }: ServerMetadata) {
  const isIn = (ending: string) => (groups ?? []).some((name) => name.endsWith(ending));
  if (!getDeviceKey()) {
    openSignIn('LoginInfo');
  } else if (isIn(CONTROL_GROUP) && !isIn(SHAM_APP_COMPLETED)) {
    replaceRoot(ScreenNames.ShamApp);
  } else {
    replaceRoot(ScreenNames.App);
  }
}

/** Decides who is starting the app, and opens what fits. Rejects when the server can't be asked. */
export function useLaunchScreen(): { checkUserState: () => Promise<void> } {
  const answer = useRef<{ resolve: (metadata: ServerMetadata) => void; reject: (error: unknown) => void }>(undefined);
  const appData = useAppDataInit();
  const userData = useLoadUserData({
    onSuccess: (metadata) => answer.current?.resolve(metadata),
    onError: (error) => answer.current?.reject(error),
  });
  const { getOnboardingStep } = useCheckpointNavigation();

  const openSignedIn = useCallback(async () => {
    appData.load();
    try {
      const metadata = await new Promise<ServerMetadata>((resolve, reject) => {
        answer.current = { resolve, reject };
        userData.load();
      });
      openApp(metadata);
    } catch (cause) {
      if (!isSessionRefused(cause)) {
        throw new ServerUnreachableError('The account could not be loaded', { cause });
      }
      await signOutTo('Login');
    }
  }, [appData, userData]);

  const checkUserState = useCallback(async () => {
    switch (await checkUserSession()) {
      case UserSessionStatus.LOGGED_IN:
        return openSignedIn();
      case UserSessionStatus.LOGGED_OUT:
        return signOutTo('Login');
      case UserSessionStatus.LOGGED_OUT_NO_DEVICE_KEY:
        return signOutTo('LoginNoDeviceKey');
      case UserSessionStatus.NOT_ONBOARDED:
        return getOnboardingStep();
      case UserSessionStatus.NO_DATA:
        return openSignIn();
    }
  }, [getOnboardingStep, openSignedIn]);

  return { checkUserState };
}
