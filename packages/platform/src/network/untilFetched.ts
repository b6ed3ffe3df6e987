import { tabMark } from '../browserStore';
import { keepUnfinished, restartApp } from '../restart';

const PAUSE_MS = 1000;

/** The part for which the last run ended. */
const missed = tabMark('kelvo.missedPart');

/** The address, when it was the fetching that failed. */
const addressOf = (error: unknown) => (error as { request?: string } | null)?.request;

/** An old version's parts may have left the server. */
async function isGone(address: string): Promise<boolean> {
  try {
    return (await fetch(address, { method: 'HEAD', cache: 'no-store' })).status === 404;
  } catch {
    return false;
  }
}

/** A new start that lacks the same part has found a server that is only half renewed. Starting once more would never end. */
function canHelp(address: string): boolean {
  const isFirstTime = missed.get() !== address;
  missed.set(address);
  return isFirstTime && missed.get() === address;
}

/**
 * When an update has taken a part of the running version off the server, the new version starts; what was being written is in the
 * journal then. Resolves only where that is not so, or can't help; answers whether the part is gone.
 */
export async function renewIfGone(error: unknown): Promise<boolean> {
  const address = addressOf(error);
  if (!address || !(await isGone(address))) {
    return false;
  }
  if (canHelp(address)) {
    await keepUnfinished();
    await restartApp().then(
      () => new Promise(() => undefined),
      () => undefined, // not everything could be saved
    );
  }
  return true;
}

/**
 * For parts of the app that are fetched when they are first shown. If the connection is away just then, they come once it is
 * back: a part that fails would end the whole app, with what the user is writing.
 */
export async function untilFetched<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      if (!addressOf(error) || (await renewIfGone(error))) {
        throw error;
      }
      await new Promise((resolve) => {
        setTimeout(resolve, PAUSE_MS);
      });
    }
  }
}
