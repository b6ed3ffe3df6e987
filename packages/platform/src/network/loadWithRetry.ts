import { sessionStorageItem } from '../browserStore';
import { saveUnfinishedWork, restartApp } from '../restart';

const PAUSE_MS = 1000;

/** The URL of the missing part because of which the last run restarted the app. */
const missed = sessionStorageItem('kelvo.missedPart');

/** The URL of the part whose download has failed. `undefined` for errors of any other kind. */
const addressOf = (error: unknown) => (error as { request?: string } | null)?.request;

/** Whether the server no longer has the part. An update may have removed the parts of older versions. */
async function isGone(address: string): Promise<boolean> {
  try {
    return (await fetch(address, { method: 'HEAD', cache: 'no-store' })).status === 404;
  } catch {
    return false;
  }
}

/**
 * Whether a restart can help. If the same part is missing again after a restart, the server is only partly updated, and the app would
 * restart for ever. The same would happen if the browser didn't store `missed`.
 */
function canHelp(address: string): boolean {
  const isFirstTime = missed.get() !== address;
  missed.set(address);
  return isFirstTime && missed.get() === address;
}

/**
 * Restarts the app in its new version when an update has removed a part of the running version from the server. What the user was writing
 * is saved before. Resolves only if there is no restart, with whether the part is gone.
 */
export async function restartIfOutdated(error: unknown): Promise<boolean> {
  const address = addressOf(error);
  if (!address || !(await isGone(address))) {
    return false;
  }
  if (canHelp(address)) {
    await saveUnfinishedWork();
    await restartApp().then(
      () => new Promise(() => undefined),
      () => undefined, // not everything could be saved, so the app didn't restart
    );
  }
  return true;
}

/**
 * Loads a part of the app that is downloaded when it is first shown. Retries while there is no connection: an error would end the whole
 * app, and what the user is writing would be lost.
 */
export async function loadWithRetry<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      if (!addressOf(error) || (await restartIfOutdated(error))) {
        throw error;
      }
      await new Promise((resolve) => {
        setTimeout(resolve, PAUSE_MS);
      });
    }
  }
}
