import { type IDBPDatabase, type IDBPTransaction, openDB, type OpenDBCallbacks, type StoreNames } from 'idb';

import { startOver } from '../restart';
import { completed } from './completed';
import { renewFactory } from './renewFactory';

export interface Connection<Schema, Tables extends StoreNames<Schema>[]> {
  /** Everything read at one moment. */
  view: <Result>(read: (view: IDBPTransaction<Schema, Tables>) => Promise<Result>) => Promise<Result>;
  /**
   * One step: all of it happens or nothing. After the first call of the page the work begins inside the call, so that a closing
   * page can hand over what it has. It must wait for nothing but the disk.
   */
  change: <Result>(
    work: (change: IDBPTransaction<Schema, Tables, 'readwrite'>) => Promise<Result>,
    durability?: IDBTransactionDurability,
  ) => Promise<Result>;
}

const isNamed = (error: unknown, name: string) => error instanceof DOMException && error.name === name;

/**
 * Keeps one of the browser's databases open. The browser may end the connection: the next call then makes a new one. If the
 * database is gone by then, the user cleared his browser's data. What the app still holds in memory belongs to no stored
 * key or session any more, so nothing of it is written: the app starts over.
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
        // The failed opening itself does not say why, for instance that the device is full.
        throw refusal ?? error;
      });
    isCleared = isNew && wasThere;
    if (isCleared) {
      startOver();
      throw new Error('The browser’s data was cleared while the app ran');
    }
    wasThere = true;
    return connected;
  }

  function open() {
    if (!opening) {
      opening = connect();
      // First in line, so that who waits for the connection still writes before who comes later and finds it.
      opening.then(
        (connected) => {
          present = connected;
        },
        () => {
          // A later call tries again, unless the app is about to start over.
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
      // WebKit may end the connection of a sleeping page without a word.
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
