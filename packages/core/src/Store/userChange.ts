import { endHandover, getJournalOwner, getUnfinishedHandover, localDatabase, type PersonalRecords, takeOverJournal } from '@kelvo/database';
import { type Store } from '@reduxjs/toolkit';
import { type Persistor } from 'redux-persist';

import { forgetSavedProfile } from '../Account';
import { type AppAction, userChanged } from '../Effects';
import { belongings } from './belongings';
import { ownFiles, removePersonalFiles } from './personalFiles';
import { ownKeys, replaceKeys } from './personalKeys';
import { rootReducer, type RootState } from './reducers';
import { decodeSlice, encodeSlice } from './sliceEncoding';

type Fields = Record<string, unknown>;

const personalRecords: PersonalRecords = Object.assign({}, ...belongings.map(({ records }) => records));
const personalFields = belongings.flatMap(({ slices }) =>
  Object.entries(slices ?? {}).map(
    ([name, fields]) => [name as keyof RootState, Object.keys(fields).filter((field) => Reflect.get(fields, field))] as const,
  ),
);

/** Compares a field with its initial value. Null, `undefined` and an empty list count as equal. */
const isSame = (value: unknown, other: unknown) => encodeSlice(value ?? []) === encodeSlice(other ?? []);

/** The current user's personal slice fields, encoded, by slice. Fields that still have their initial value are omitted. */
function ownFields(state: RootState): Record<string, string> {
  const fresh = rootReducer(undefined, { type: '' });
  const slices = personalFields.map(([name, fields]) => {
    const [present, initial] = [state[name] as unknown as Fields, fresh[name] as unknown as Fields];
    const changed = fields.filter((field) => !isSame(present[field], initial[field]));
    return [name, changed.map((field) => [field, present[field]])] as const;
  });
  return Object.fromEntries(
    slices.filter(([, fields]) => fields.length > 0).map(([name, fields]) => [name, encodeSlice(Object.fromEntries(fields))]),
  );
}

/** Replaces the data of one user on this device by that of another. The steps can be interrupted: the next call continues. */
export function createUserChange({ store, persistor }: { store: Store<RootState, AppAction>; persistor: Persistor }) {
  async function finish(): Promise<void> {
    const waiting = getUnfinishedHandover();
    if (!waiting) {
      return;
    }
    await localDatabase.flush(); // the change of the records must be on disk before anything else is deleted
    await Promise.all([replaceKeys(waiting.keys ?? {}), removePersonalFiles(), forgetSavedProfile()]);
    const fields = Object.entries(waiting.slices ?? {}).map(([name, text]) => [name, decodeSlice(text) as object] as const);
    store.dispatch(userChanged({ accountInfo: { changedFields: Object.keys(waiting.account ?? {}) }, ...Object.fromEntries(fields) }));
    await persistor.flush();
    endHandover();
    await localDatabase.flush();
  }

  async function changeTo(username: string): Promise<void> {
    const formerUser = getJournalOwner();
    if (formerUser !== username) {
      const state = store.getState();
      const luggage = formerUser && {
        changedFields: state.accountInfo.changedFields,
        slices: ownFields(state),
        keys: await ownKeys(),
        files: await ownFiles(),
      };
      takeOverJournal(username, personalRecords, luggage || undefined);
    }
  }

  let last = Promise.resolve();
  /** Calls run one after the other. Without a username, the user stays the same. */
  return (username?: string | null): Promise<void> => {
    last = last
      .catch(() => undefined) // the caller of the previous change handles its error
      .then(() => (username ? changeTo(username) : undefined))
      .then(finish);
    return last;
  };
}
