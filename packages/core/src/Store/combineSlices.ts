import { combineReducers, type Reducer } from 'redux';

import { type AppAction, userChanged } from '../Effects';
import { persisted } from './persistence';

interface OwnSlice<State> {
  reducer: Reducer<State, AppAction>;
  /** The fields that outlive the run, as a feature's belongings name them: nothing else is stored, or read back. */
  stored?: { readonly [Field in keyof State]?: boolean };
  /** The name under which they are stored, where it isn't the slice's own. */
  storedAs?: string;
  isShared?: undefined;
}

interface SharedSlice<State> extends Pick<OwnSlice<State>, 'reducer' | 'storedAs'> {
  stored?: readonly (keyof State & string)[] | 'all';
  /** It holds the same for whoever is signed in. Any other slice starts anew for the next user, with what waited for him. */
  isShared: true;
}

type Slice<State> = OwnSlice<State> | SharedSlice<State>;

const namesOf = (stored: object): readonly never[] => (Array.isArray(stored) ? stored : Object.keys(stored)) as never[];

const personal =
  <State extends object>(name: string, reducer: Reducer<State, AppAction>): Reducer<State, AppAction> =>
  (state, action) =>
    userChanged.match(action) ? { ...reducer(undefined, action), ...action.waiting[name] } : reducer(state, action);

export function combineSlices<State extends Record<keyof State, object>>(slices: { [Name in keyof State]: Slice<State[Name]> }) {
  const reducers = Object.entries<Slice<object>>(slices as never).map(([name, { reducer, stored, storedAs = name, isShared }]) => {
    const own = isShared ? reducer : personal(name, reducer);
    return [name, stored ? persisted(storedAs, own, stored === 'all' ? undefined : namesOf(stored)) : own] as const;
  });
  return combineReducers(Object.fromEntries(reducers)) as unknown as Reducer<State, AppAction>;
}
