import { appState } from '@kelvo/platform/appState';
import { quickActions } from '@kelvo/platform/quickActions';
import { restartApp } from '@kelvo/platform/restart';

import { connectedApp, getAccessToken, getRefreshToken, logout } from '../Api';
import { getSavedProfile, resetAppState, setDisableAutoLogin } from './savedProfile';

const ignore = () => undefined;

const LAST_TASKS_MS = 5000;
const lastTasks = new Set<() => Promise<void>>();

/** What must not be lost when the app signs the user out by itself. Gives what takes the task back. */
export function beforeSignOut(task: () => Promise<void>): () => void {
  lastTasks.add(task);
  return () => {
    lastTasks.delete(task);
  };
}

/** One that never ends must not keep a stranger in the user's account. */
async function runLastTasks(): Promise<void> {
  const tooLong = new Promise((resolve) => {
    setTimeout(resolve, LAST_TASKS_MS);
  });
  await Promise.race([Promise.allSettled([...lastTasks].map((task) => task())), tooLong]);
}

let finishing: Promise<void> | undefined;

/** For whoever ends a session. Two that do so at once wait for the same run: no entry is saved twice. */
export function finishLastTasks(): Promise<void> {
  finishing ??= runLastTasks().finally(() => {
    finishing = undefined;
  });
  return finishing;
}

async function signOutAndRestart(): Promise<void> {
  await finishLastTasks();
  const refreshToken = getRefreshToken();
  const accessToken = getAccessToken();
  if (refreshToken && accessToken) {
    await logout([refreshToken, accessToken]).catch(ignore);
  }
  const saved = await getSavedProfile().catch(ignore);
  const account = connectedApp()?.getState().accountInfo;
  if (appState.current() === 'active') {
    await setDisableAutoLogin().catch(ignore);
  }
  await resetAppState(saved?.email || account?.email, saved?.nickname || account?.nickname).catch(ignore);
  quickActions.clear();
  await restartApp();
}

let running: Promise<void> | undefined;

/**
 * Signs the user out and restarts. The device stays linked, and the sign-in screens still know him. A step that fails must
 * not leave him in an app without a session, so the restart always follows.
 */
export function resetApp(): Promise<void> {
  running ??= signOutAndRestart().finally(() => {
    running = undefined;
  });
  return running;
}
