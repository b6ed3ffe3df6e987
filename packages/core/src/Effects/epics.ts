import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { combineEpics, type Epic } from 'redux-observable';
import { catchError, defer, filter, Observable, retry, timer } from 'rxjs';

import type * as Api from '../Api';
import { type AppAction } from './actions';

/** What side effects use of the outside world. Tests hand in their own. */
export interface EpicDependencies {
  server: typeof Api;
}

/** The state as it is now. */
interface PresentState<State> {
  readonly value: State;
}

/**
 * Listens to actions and answers with others. It sees the state right after an action was reduced. Errors are caught inside
 * the inner stream: one that gets out drops everything that the epic has under way.
 *
 * `State` names the slices that it reads. A feature's door gives all its epics as one list, which the app and the tests run.
 */
export type AppEpic<State = unknown> = (
  actions: Observable<AppAction>,
  state: PresentState<State>,
  dependencies: EpicDependencies,
) => Observable<AppAction>;

/** Epics in one. Alone, one that fails would end all the others, and nothing would be saved any more: here it begins anew. */
export const combineAppEpics = <State>(...epics: readonly AppEpic<State>[]): Epic<AppAction, AppAction, State, EpicDependencies> =>
  combineEpics(
    ...epics.map(
      (epic): AppEpic<State> =>
        (...app) =>
          epic(...app).pipe(
            catchError((error: unknown, again) => {
              SentryUtil.captureException(error, { extra: { step: 'epic' } });
              return again;
            }),
          ),
    ),
  );

const PAUSE_MS = 4000;
const MOST_PAUSES = 15;

/**
 * For what a run of the app needs once: a failure is told, and a little later the server is asked again, until the answer is there. The
 * pauses grow to a minute: a slow line must not be filled with the same question.
 */
export const untilAnswered = (ask: () => Observable<AppAction>, failed: (error: unknown) => AppAction): Observable<AppAction> =>
  new Observable((listener) => {
    const delay = (error: unknown, times: number) => {
      listener.next(failed(error));
      return timer(PAUSE_MS * Math.min(times, MOST_PAUSES));
    };
    return defer(ask).pipe(retry({ delay })).subscribe(listener);
  });

type Guard = { match(action: AppAction): boolean };
type Guarded<Creator> = Creator extends { match(action: AppAction): action is infer Action extends AppAction } ? Action : never;

/** Only actions of these creators. */
export function on<Creators extends readonly Guard[]>(...creators: Creators) {
  return (actions: Observable<AppAction>): Observable<Guarded<Creators[number]>> =>
    actions.pipe(filter((action): action is Guarded<Creators[number]> => creators.some((creator) => creator.match(action))));
}
