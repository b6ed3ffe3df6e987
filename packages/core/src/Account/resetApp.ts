import { appState } from '@kelvo/platform/appState';
import { within } from '@kelvo/platform/clock';
import { quickActions } from '@kelvo/platform/quickActions';
import { hideApp, saveUnfinishedWork, restartApp, restartWithoutSaving } from '@kelvo/platform/restart';

import { connectedApp, getAccessToken, getRefreshToken, logout } from '../Api';
import { getSavedProfile, resetAppState, setDisableAutoLogin } from './savedProfile';

const ignore = () => undefined;

const LONGEST_STEP_MS = 5000;

/** Ignores failures and timeouts: they must not stop the sign-out, or a stranger could go on using the account. */
const attempt = (step: Promise<unknown>) => within(LONGEST_STEP_MS, step).catch(ignore);

/**
 * Ends a session: hides the app at once, saves unfinished input, signs the user out and restarts the app, even if one of the steps fails.
 */
async function leave(signOut: () => Promise<void>): Promise<void> {
  hideApp();
  await attempt(saveUnfinishedWork());
  await attempt(signOut());
  quickActions.clear();
  await restartApp().catch(restartWithoutSaving);
}

let leaving: Promise<void> | undefined;

/** Simultaneous calls share one run, so that no entry is saved twice. */
function leaveOnce(signOut: () => Promise<void>): Promise<void> {
  leaving ??= leave(signOut).finally(() => {
    leaving = undefined;
  });
  return leaving;
}

/** Signs the user out and restarts; nothing else is reset. The device stays linked, and the sign-in screens still know the user. */
export function resetApp(): Promise<void> {
  return leaveOnce(async () => {
    const refreshToken = getRefreshToken();
    const accessToken = getAccessToken();
    if (refreshToken && accessToken) {
      void logout([refreshToken, accessToken]).catch(ignore); // not awaited: it takes half a minute when the server can't be reached
    }
    const saved = await getSavedProfile().catch(ignore);
    const account = connectedApp()?.getState().accountInfo;
    await Promise.all([
      appState.current() === 'active' && setDisableAutoLogin(),
      resetAppState(saved?.email || account?.email, saved?.nickname || account?.nickname),
    ]);
  });
}

/** For a session that the server has ended. */
export const leaveRefusedSession = (email?: string | null, nickname?: string | null): Promise<void> =>
  leaveOnce(() => resetAppState(email, nickname));
