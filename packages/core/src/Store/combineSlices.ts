import { combineReducers, type Reducer } from '@reduxjs/toolkit';

import { type AppAction, userChanged } from '../Effects';
import { persisted } from './persistence';

interface OwnSlice<State> {
  reducer: Reducer<State, AppAction>;
  /** The fields that are persisted, as the belongings of the feature list them. Other fields are neither stored nor restored. */
  stored?: { readonly [Field in keyof State]?: boolean };
  /** The storage key. Omitted when it is the name of the slice. */
  storedAs?: string;
  isShared?: undefined;
}

interface SharedSlice<State> extends Pick<OwnSlice<State>, 'reducer' | 'storedAs'> {
  stored?: readonly (keyof State & string)[] | 'all';
  /** The slice is the same for all users. Others are reset when the user changes, and get the fields that were kept for the new user. */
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
