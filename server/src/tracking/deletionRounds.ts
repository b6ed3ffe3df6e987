import { setImmediate } from 'node:timers/promises';

import { clearRegistrations, DAY_MS } from '../accounts';
import { type ServerContext } from '../context';
import { type Store } from '../state/store';
import { clearDeleted, deletePhotos } from './deletion';

/** Leaves the first minute to the devices that reconnect after a restart. */
const FIRST_MS = 60_000;

/** Logs only the type of the error, because its message may quote the journal. */
function report(error: unknown): void {
  const { name, code } = error as { name?: string; code?: string };
  console.error(`Some deleted data are kept until the next round: ${name} ${code ?? ''}`);
}

export interface DeletionRounds {
  /** Clears all accounts now. */
  readonly run: () => Promise<void>;
  readonly stop: () => void;
}

/**
 * Clears in all accounts what was deleted long ago, and old sign-ups: soon after the start of the server, and then once a day. This can't be
 * part of a request, because some users never come back.
 */
export function startDeletionRounds(
  context: ServerContext,
  { unit, removeLeftovers }: Pick<Store, 'unit' | 'removeLeftovers'>,
): DeletionRounds {
  let isStopped = false;
  const run = async () => {
    await unit(() => clearRegistrations(context)).catch(report);
    for (const account of context.accounts.all()) {
      await setImmediate(); // lets the server answer requests between two accounts
      if (isStopped) {
        return;
      }
      try {
        const photos = await unit(() => clearDeleted(context, account));
        if (photos.length > 0 && !isStopped) {
          await unit(() => deletePhotos(context, account, photos));
        }
      } catch (error) {
        if (context.accounts.get(account.id)) {
          report(error); // otherwise, the account was deleted in the meantime
        }
      }
    }
    if (!isStopped) {
      removeLeftovers();
    }
  };
  const runSafely = () => void run().catch(report);
  const timers = [setTimeout(runSafely, FIRST_MS), setInterval(runSafely, DAY_MS)];
  timers.forEach((timer) => timer.unref());
  return {
    run,
    stop() {
      isStopped = true;
      timers.forEach(clearTimeout);
    },
  };
}
