import { catchError, EMPTY, filter, from, mergeMap, switchMap, throttleTime } from 'rxjs';

import { getUserMetadata, isAuthenticated, type WithAuth } from '../Account';
import { type AppAction, type AppEpic, appHasComeForeground, on } from '../Effects';
import { dietAsked, dietChanged, type WithDiet, wordOf } from './dietSlice';

/** A page may hold a dozen lists, and ask for them all. */
const ASKED_ONCE_MS = 3000;

/**
 * Tells what another device has changed. Until the account answers, nothing here is known to be out of date. The account's own slice hears
 * of it only if there is something new: its downloads hold back what the user changes meanwhile.
 */
const askAccountEpic: AppEpic<WithAuth & WithDiet> = (actions, state, { server }) =>
  actions.pipe(
    on(dietAsked, appHasComeForeground),
    filter(() => isAuthenticated(state.value)),
    throttleTime(ASKED_ONCE_MS, undefined, { leading: true, trailing: true }), // he may have come back just after the first
    switchMap(() =>
      from(server.getUserMetadata()).pipe(
        mergeMap(({ data }): readonly AppAction[] => {
          const { said } = state.value.diet;
          if (said === wordOf(data)) {
            return [];
          }
          return said === null ? [getUserMetadata()] : [dietChanged(), getUserMetadata()];
        }),
        catchError(() => EMPTY), // what is known stays
      ),
    ),
  );

export const dietEpics: readonly AppEpic<WithAuth & WithDiet>[] = [askAccountEpic];
