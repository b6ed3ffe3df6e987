import { endHandover, getJournalOwner, getUnfinishedHandover, localDatabase, type PersonalRecords, takeOverJournal } from '@kelvo/database';
import { type Store } from 'redux';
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

/** A slice begins with nothing or with an empty list: neither needs to wait. */
const isSame = (value: unknown, other: unknown) => encodeSlice(value ?? []) === encodeSlice(other ?? []);

/** The named fields of the present user, by slice, but for those that are as at the beginning. */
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

/** One user's things leave the device, and another's come back, in steps that can be cut off: the next call goes on. */
export function createUserChange({ store, persistor }: { store: Store<RootState, AppAction>; persistor: Persistor }) {
  async function finish(): Promise<void> {
    const waiting = getUnfinishedHandover();
    if (!waiting) {
      return;
    }
    await localDatabase.flush(); // the rest must not go before the records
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
  /** One after the other. A nameless answer of the server changes nobody. */
  return (username?: string | null): Promise<void> => {
    last = last
      .catch(() => undefined) // whoever asked for it knows
      .then(() => (username ? changeTo(username) : undefined))
      .then(finish);
    return last;
  };
}
