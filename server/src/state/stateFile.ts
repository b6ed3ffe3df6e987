import { closeSync, existsSync, fsyncSync, mkdirSync, openSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { lockFolder } from './folderLock';

/** Changes are gathered for this long before they are written. */
const GATHER_MS = 100;
/** After a write that failed, say on a full disk. */
const RETRY_MS = 5000;

interface StoredState {
  version: 1;
  features: Record<string, object>;
  /** By account id, then by feature. */
  personal: Record<string, Record<string, object>>;
}

export interface StateFile {
  readonly state: StoredState;
  readonly isNew: boolean;
  /** Throws while the last write has failed: nothing may be told to be stored then. */
  readonly save: () => void;
  /** Writes at once what is not yet written. */
  readonly flush: () => void;
  /** Writes the rest and lets others use the folder. */
  readonly close: () => void;
}

function read(file: string): StoredState | null {
  if (!existsSync(file)) {
    return null;
  }
  try {
    const state: StoredState = JSON.parse(readFileSync(file, 'utf8'));
    if (state.version === 1) {
      return state;
    }
  } catch {
    // Told below: a damaged file may hold data that somebody wants back, so it is never replaced.
  }
  throw new Error(`${file} cannot be read. Move it away to start with fresh demo data.`);
}

/** Replaces the file in one step, so that a crash leaves the old or the new one. */
function replace(file: string, text: string): void {
  const fresh = `${file}.new`;
  const handle = openSync(fresh, 'w', 0o600);
  try {
    writeFileSync(handle, text);
    fsyncSync(handle);
  } finally {
    closeSync(handle);
  }
  renameSync(fresh, file);
}

export function openStateFile(folder: string): StateFile {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  const unlock = lockFolder(folder);
  const file = path.join(folder, 'server.json');
  const stored = read(file);
  const state: StoredState = stored ?? { version: 1, features: {}, personal: {} };
  let timer: NodeJS.Timeout | undefined;
  let failure: unknown;

  const flush = () => {
    if (timer) {
      clearTimeout(timer);
      timer = undefined;
      replace(file, JSON.stringify(state));
      failure = undefined;
    }
  };
  const flushLater = (delay: number) => {
    timer ??= setTimeout(() => {
      try {
        flush();
      } catch (error) {
        console.error(`${file} cannot be written.`, error);
        failure = error;
        flushLater(RETRY_MS);
      }
    }, delay);
  };
  return {
    state,
    isNew: !stored,
    flush,
    close() {
      try {
        flush();
      } finally {
        unlock();
      }
    },
    save() {
      flushLater(GATHER_MS);
      if (failure) {
        throw failure;
      }
    },
  };
}
