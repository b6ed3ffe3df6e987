import { type IDBPDatabase, type IDBPTransaction, openDB, type OpenDBCallbacks, type StoreNames } from 'idb';

import { restartWithoutSaving } from '../restart';
import { completed } from './completed';
import { renewFactory } from './renewFactory';

export interface Connection<Schema, Tables extends StoreNames<Schema>[]> {
  /** Runs a read-only transaction, so that everything is read from the same state. */
  view: <Result>(read: (view: IDBPTransaction<Schema, Tables>) => Promise<Result>) => Promise<Result>;
  /**
   * Runs a transaction: either all of its changes are written or none. Once the connection is open, `work` starts before this call returns,
   * so that a closing page can still hand over its data. `work` may await nothing but requests of this transaction, because the browser
   * commits it when it is idle.
   */
  change: <Result>(
    work: (change: IDBPTransaction<Schema, Tables, 'readwrite'>) => Promise<Result>,
    durability?: IDBTransactionDurability,
  ) => Promise<Result>;
}

const isNamed = (error: unknown, name: string) => error instanceof DOMException && error.name === name;

/**
 * Keeps an IndexedDB database open. If the browser closes the connection, the next call opens a new one. If the database is gone by then,
 * the user has cleared the browser's data. What the app holds in memory then belongs to keys and a session that no longer exist, so it
 * isn't written and the app restarts.
 */
export function connectionTo<Schema, Tables extends StoreNames<Schema>[]>(
  name: string,
  tables: Tables,
  create: NonNullable<OpenDBCallbacks<Schema>['upgrade']>,
): Connection<Schema, Tables> {
  let present: IDBPDatabase<Schema> | undefined;
  let opening: Promise<IDBPDatabase<Schema>> | undefined;
  let wasThere = false;
  let isCleared = false;

  const forget = () => {
    present = undefined;
    opening = undefined;
  };

  async function connect() {
    let isNew = false;
    let refusal: unknown;
    const attempt = async () =>
      openDB<Schema>(name, 1, {
        upgrade(...change) {
          isNew = true;
          change[3].done.catch((error: unknown) => {
            refusal = error;
          });
          create(...change);
        },
        blocking(_current, _blocked, event) {
          forget();
          (event.target as IDBDatabase).close();
        },
        terminated: forget,
      });
    const factory = indexedDB;
    const connected = await attempt()
      .catch((error: unknown) => {
        if (isNamed(error, 'UnknownError') && renewFactory(factory)) {
          return attempt();
        }
        throw error;
      })
      .catch((error: unknown) => {
        // The error of the failed opening doesn't give the reason, such as a full device. The error of its transaction does.
        throw refusal ?? error;
      });
    isCleared = isNew && wasThere;
    if (isCleared) {
      restartWithoutSaving();
      throw new Error('The browser’s data was cleared while the app ran');
    }
    wasThere = true;
    return connected;
  }

  function open() {
    if (!opening) {
      opening = connect();
      // Sets `present` at the same moment at which the waiting calls continue. If `connect` set it, a newer call could write before them.
      opening.then(
        (connected) => {
          present = connected;
        },
        () => {
          // The next call tries again, unless the app is about to restart.
          if (!isCleared) {
            forget();
          }
        },
      );
    }
    return opening;
  }

  async function run<Mode extends 'readonly' | 'readwrite', Result>(
    mode: Mode,
    work: (transaction: IDBPTransaction<Schema, Tables, Mode>) => Promise<Result>,
    options?: IDBTransactionOptions,
  ): Promise<Result> {
    const database = present ?? (await open());
    let transaction;
    try {
      transaction = database.transaction(tables, mode, options);
    } catch (error) {
      if (!isNamed(error, 'InvalidStateError')) {
        throw error;
      }
      // WebKit may close the connection of a suspended page without an event.
      if (present === database) {
        forget();
      }
      transaction = (await open()).transaction(tables, mode, options);
    }
    const begun = transaction;
    return completed(begun, () => work(begun));
  }

  return {
    view: (read) => run('readonly', read),
    change: (work, durability = 'strict') => run('readwrite', work, { durability }),
  };
}
