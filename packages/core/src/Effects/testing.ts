import { firstValueFrom, NEVER, type Observable, of, Subject, toArray } from 'rxjs';
import { StateObservable } from 'redux-observable';

import { type AppAction } from './actions';
import { type AppEpic, type EpicDependencies } from './epics';

export type TestServer = { [Call in keyof EpicDependencies['server']]?: unknown };

const dependencies = (server: TestServer) => ({ server: server as EpicDependencies['server'] });

/** Runs an epic over actions that come one after the other, and gives what it answers once they are over. */
export function answersOf<State>(
  epic: AppEpic<State>,
  actions: AppAction[] | Observable<AppAction>,
  state: State,
  server: TestServer = {},
): Promise<AppAction[]> {
  const given = Array.isArray(actions) ? of(...actions) : actions;
  const output = epic(given as Observable<AppAction>, new StateObservable(NEVER, state), dependencies(server));
  return firstValueFrom(output.pipe(toArray()));
}

/** An epic at work, for tests that move the clock. */
export function startEpic<State extends object>(epic: AppEpic<State>, state: State, server: TestServer = {}) {
  const actions = new Subject<AppAction>();
  const answers: AppAction[] = [];
  epic(actions, new StateObservable(NEVER, state), dependencies(server)).subscribe((action) => answers.push(action));
  return { send: (action: AppAction) => actions.next(action), answers };
}
