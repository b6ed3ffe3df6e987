import { catchError, concat, defer, EMPTY, filter, map, mergeMap, switchMap, throttleTime } from 'rxjs';

import { getUserMetadata, isAuthenticated, type WithAuth } from '../Account';
import { type AppAction, type AppEpic, appHasComeForeground, on } from '../Effects';
import { dietAsked, dietChanged, type DietState, filtersHeard, type WithDiet, wordOf } from './dietSlice';

/** A page may hold a dozen lists, and ask for them all. */
const ASKED_ONCE_MS = 3000;

/** The account's own slice hears of it only if there is something new: its downloads hold back what the user changes meanwhile. */
function newsOf(account: Parameters<typeof wordOf>[0], { said }: DietState): readonly AppAction[] {
  if (said === wordOf(account)) {
    return [];
  }
  return said === null ? [getUserMetadata()] : [dietChanged(), getUserMetadata()];
}

/** Tells what another device has changed. Until the server answers, nothing here is known to be out of date. */
const askServerEpic: AppEpic<WithAuth & WithDiet> = (actions, state, { server }) =>
  actions.pipe(
    on(dietAsked, appHasComeForeground),
    filter(() => isAuthenticated(state.value)),
    throttleTime(ASKED_ONCE_MS, undefined, { leading: true, trailing: true }), // he may have come back just after the first
    switchMap(() =>
      // The filters last: a change of the account forgets them, and their next change would not be seen.
      concat(
        defer(() => server.getUserMetadata()).pipe(
          mergeMap(({ data }) => newsOf(data, state.value.diet)),
          catchError(() => EMPTY), // what is known stays
        ),
        defer(() => server.getRecipeFilters()).pipe(
          map(({ data }) => filtersHeard(data)),
          catchError(() => EMPTY),
        ),
      ),
    ),
  );

export const dietEpics: readonly AppEpic<WithAuth & WithDiet>[] = [askServerEpic];
