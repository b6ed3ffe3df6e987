import { catchError, concat, defer, EMPTY, filter, map, mergeMap, switchMap, throttleTime } from 'rxjs';

import { getUserMetadata, isAuthenticated, type WithAuth } from '../Account';
import { type AppAction, type AppEpic, appHasComeForeground, on } from '../Effects';
import { dietCheckRequested, dietChanged, type DietState, recipeFiltersReceived, type WithDiet, serializeDiet } from './dietSlice';

/** A page may hold a dozen lists, each of which dispatches `dietCheckRequested`. The server is asked at most once in this time. */
const ASKED_ONCE_MS = 3000;

/** Reloads the account only if its diet was unknown or has changed: during `getUserMetadata`, the user's changes are not uploaded. */
function newsOf(account: Parameters<typeof serializeDiet>[0], { said }: DietState): readonly AppAction[] {
  if (said === serializeDiet(account)) {
    return [];
  }
  return said === null ? [getUserMetadata()] : [dietChanged(), getUserMetadata()];
}

/** Asks the server whether another device has changed the diet. Until the server answers, the lists on this device count as current. */
const askServerEpic: AppEpic<WithAuth & WithDiet> = (actions, state, { server }) =>
  actions.pipe(
    on(dietCheckRequested, appHasComeForeground),
    filter(() => isAuthenticated(state.value)),
    throttleTime(ASKED_ONCE_MS, undefined, { leading: true, trailing: true }), // `trailing`: the last event must count, too
    switchMap(() =>
      // The filters come last: `dietChanged` resets `ticked`, and the next change of the filters would go unnoticed.
      concat(
        defer(() => server.getUserMetadata()).pipe(
          mergeMap(({ data }) => newsOf(data, state.value.diet)),
          catchError(() => EMPTY), // the known state stays
        ),
        defer(() => server.getRecipeFilters()).pipe(
          map(({ data }) => recipeFiltersReceived(data)),
          catchError(() => EMPTY),
        ),
      ),
    ),
  );

export const dietEpics: readonly AppEpic<WithAuth & WithDiet>[] = [askServerEpic];
