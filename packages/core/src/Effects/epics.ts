import { type Epic, type StateObservable } from 'redux-observable';
import { filter, type Observable } from 'rxjs';

import type * as Api from '../Api';
import { type AppAction } from './actions';

/** What side effects use of the outside world. Tests hand in their own. */
export interface EpicDependencies {
  server: typeof Api;
}

/**
 * Listens to actions and answers with others. It sees the state right after an action was reduced. Errors are caught inside
 * the inner stream: one that gets out ends the epic for the rest of the run.
 */
export type AppEpic<State = unknown> = Epic<AppAction, AppAction, State, EpicDependencies>;
export type { StateObservable };

type Guard = { match(action: AppAction): boolean };
type Guarded<Creator> = Creator extends { match(action: AppAction): action is infer Action extends AppAction } ? Action : never;

/** Only actions of these creators. */
export function on<Creators extends readonly Guard[]>(...creators: Creators) {
  return (actions: Observable<AppAction>): Observable<Guarded<Creators[number]>> =>
    actions.pipe(filter((action): action is Guarded<Creators[number]> => creators.some((creator) => creator.match(action))));
}
