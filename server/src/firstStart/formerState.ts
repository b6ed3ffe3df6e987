import { existsSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { uptime } from 'node:os';
import path from 'node:path';

import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Entry, journalOf, type MealItem, removeImpossibleValue } from '../tracking';

/** The content of server.json, in which older servers stored everything before there was a database. */
interface FormerState {
  version: 1;
  features: Record<string, object> & {
    accounts: { accounts: Record<string, Account>; lastDevice: number };
    /** Missing if the older server never issued a token. */
    tokens?: { secret: string; revoked: Record<string, number> };
  };
  /** By account id, then by feature. */
  personal: Record<string, Record<string, object>>;
}

interface FormerJournal {
  entries: Record<string, Entry>;
  meals: Record<string, MealItem>;
  photos: string[];
}

function fill(context: ServerContext, { features, personal }: FormerState): void {
  const { accounts, tokens, ...others } = features;
  Object.values(accounts.accounts).forEach(context.accounts.add);
  context.state('devices', () => ({ last: accounts.lastDevice }));
  if (tokens) {
    context.state('tokens', () => ({ secret: tokens.secret }));
    const revoked = context.records(null, 'revokedTokens');
    Object.entries(tokens.revoked).forEach(([id, expires]) => revoked.put(`${expires} ${id}`, {}));
  }
  Object.entries(others).forEach(([name, value]) => context.state(name, () => value));

  for (const account of context.accounts.all()) {
    const { tracking, ...parts } = personal[account.id] ?? {};
    Object.entries(parts).forEach(([name, value]) => context.personal(account, name, () => value));
    const { entries = {}, meals = {}, photos = [] } = (tracking ?? {}) as Partial<FormerJournal>;
    const journal = journalOf(context, account);
    Object.entries(entries).forEach(([key, entry]) => journal.entries.put(key, removeImpossibleValue(entry)));
    Object.entries(meals).forEach(([key, meal]) => journal.meals.put(key, meal));
    photos.forEach((key) => journal.photos.put(key, {}));
  }
}

/** Whether an older server is still running. Its process id is in `pidFile`; after a reboot, another program may have it. */
function isInUse(pidFile: string): boolean {
  if (!existsSync(pidFile) || statSync(pidFile).mtimeMs < Date.now() - uptime() * 1000) {
    return false;
  }
  const writer = Number(readFileSync(pidFile, 'utf8'));
  try {
    return writer !== process.pid && process.kill(writer, 0);
  } catch {
    return false;
  }
}

/**
 * Replaces the content of server.json after the move to the database. An older server refuses a file with a later version. Without the
 * file, it would start with demo data only, and nobody could sign in. `note` tells a person who opens the file what to do.
 */
const NOTE = {
  version: 2,
  note: 'The data moved to kelvo.db, which this older server cannot read. Start the newer one again: nothing is lost. If server.json.moving is still there, the move had not ended; named server.json, it serves the older one.',
};

/**
 * The data that an older server has left in the folder. `found` returns a function that moves them into the database, and `clear` deletes
 * the old files afterwards. During the move, server.json is called server.json.moving: if that file exists at a start, the last move was
 * interrupted.
 */
export function formerState(folder: string) {
  const file = path.join(folder, 'server.json');
  const moving = `${file}.moving`;
  const pidFile = path.join(folder, 'server.pid');
  /** Replaces server.json atomically. On a full disk it throws before anything is replaced. */
  const leaveNote = (before = () => {}) => {
    writeFileSync(`${file}.new`, JSON.stringify(NOTE, null, 2), { mode: 0o600 });
    before();
    renameSync(`${file}.new`, file);
  };
  return {
    found: (): ((context: ServerContext) => void) | undefined => {
      const present = [moving, file].find(existsSync);
      if (!present) {
        return undefined;
      }
      if (isInUse(pidFile)) {
        throw new Error(`An older server uses ${folder}. Stop it first. If none runs, delete ${pidFile}.`);
      }
      const explained = <T>(name: string, work: () => T): T => {
        try {
          return work();
        } catch (error) {
          throw new Error(`${name} cannot be read. Move it away to start with fresh demo data.`, { cause: error });
        }
      };
      const state = explained(present, () => JSON.parse(readFileSync(present, 'utf8')) as FormerState | typeof NOTE);
      if (state.version === NOTE.version) {
        // Starting with demo data instead would sign out all devices and delete the photos of all users, whose accounts would be missing.
        throw new Error(`${path.join(folder, 'kelvo.db')} is missing. Put it back, or move ${folder} away to start with fresh demo data.`);
      }
      leaveNote(() => renameSync(present, moving));
      return (context) => explained(moving, () => fill(context, state as FormerState));
    },
    clear() {
      try {
        if (!existsSync(file)) {
          leaveNote();
        }
      } catch (error) {
        console.error(`${file} is written with the next start`, error); // no reason to stop: this server doesn't need the file
      }
      rmSync(moving, { force: true });
      rmSync(pidFile, { force: true });
    },
  };
}
