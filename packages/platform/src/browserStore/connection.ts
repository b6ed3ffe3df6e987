import { type IDBPDatabase, openDB, type OpenDBCallbacks } from 'idb';

import { startOver } from '../restart';

export interface Connection<Schema> {
  /** The open connection, for what must be handed over before a closing page ends. */
  readonly present: IDBPDatabase<Schema> | undefined;
  open: () => Promise<IDBPDatabase<Schema>>;
}

/**
 * Keeps one of the browser's databases open. The browser may end the connection: the next call then makes a new one. If the
 * database is gone by then, the user cleared his browser's data. What the app still holds in memory belongs to no stored
 * key or session any more, so nothing of it is written: the app starts over.
 */
export function connectionTo<Schema>(name: string, create: NonNullable<OpenDBCallbacks<Schema>['upgrade']>): Connection<Schema> {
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
    const connected = await openDB<Schema>(name, 1, {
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
    }).catch((error: unknown) => {
      // The failed opening itself does not say why, for instance that the device is full.
      throw refusal ?? error;
    });
    isCleared = isNew && wasThere;
    if (isCleared) {
      startOver();
      throw new Error('The browser’s data was cleared while the app ran');
    }
    wasThere = true;
    present = connected;
    return connected;
  }

  /** A later call tries again, unless the app is about to start over. */
  const open = () =>
    (opening ??= connect().catch((error: unknown) => {
      if (!isCleared) {
        forget();
      }
      throw error;
    }));

  return {
    get present() {
      return present;
    },
    open,
  };
}
