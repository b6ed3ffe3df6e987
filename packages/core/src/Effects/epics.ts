import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { combineEpics, type Epic } from 'redux-observable';
import { catchError, defer, filter, Observable, retry, timer } from 'rxjs';

import type * as Api from '../Api';
import { type AppAction } from './actions';

/** What epics use besides actions and state. Tests pass a fake server. */
export interface EpicDependencies {
  server: typeof Api;
}

/** `value` is always the current state. */
interface PresentState<State> {
  readonly value: State;
}

/**
 * Receives all actions and emits new ones. It sees the state right after an action was reduced. Errors must be caught in the inner
 * observable, for example inside `mergeMap`: an error that reaches the outer one cancels everything that the epic is doing.
 *
 * `State` lists the slices that the epic reads. The `index.ts` of a feature exports all its epics as one list, for the app and for tests.
 */
export type AppEpic<State = unknown> = (
  actions: Observable<AppAction>,
  state: PresentState<State>,
  dependencies: EpicDependencies,
) => Observable<AppAction>;

/** Combines epics, and restarts one that fails. Otherwise, its error would stop all of them, and nothing would be saved any more. */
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
 * Repeats a request until it succeeds, and emits `failed` after each failure. The pause between two attempts grows to one minute, so that
 * retries don't fill up a slow connection.
 */
export const retryUntilSuccess = (ask: () => Observable<AppAction>, failed: (error: unknown) => AppAction): Observable<AppAction> =>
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
