import { applyMiddleware, legacy_createStore as createStore, type Reducer } from 'redux';
import { createEpicMiddleware, StateObservable } from 'redux-observable';
import { NEVER, Subject } from 'rxjs';

import { type AppAction } from './actions';
import { type AppEpic, combineAppEpics, type EpicDependencies } from './epics';

export type TestServer = { [Call in keyof EpicDependencies['server']]?: unknown };

const dependencies = (server: TestServer) => ({ server: server as EpicDependencies['server'] });

/** A part of the app at work: its slices and epics, with everything but the server. `seen` holds every action so far. */
export function startStore<State>(reducer: Reducer<State, AppAction>, epics: readonly AppEpic<State>[], server: TestServer = {}) {
  const seen: AppAction[] = [];
  const middleware = createEpicMiddleware<AppAction, AppAction, State, EpicDependencies>({ dependencies: dependencies(server) });
  const noted: Reducer<State, AppAction> = (state, action) => {
    seen.push(action);
    return reducer(state, action);
  };
  const store = createStore(noted, applyMiddleware(middleware));
  middleware.run(combineAppEpics(...epics));
  return { ...store, seen };
}

/** An epic at work, for tests that move the clock. */
export function startEpic<State extends object>(epic: AppEpic<State>, state: State, server: TestServer = {}) {
  const actions = new Subject<AppAction>();
  const answers: AppAction[] = [];
  epic(actions, new StateObservable(NEVER, state), dependencies(server)).subscribe((action) => answers.push(action));
  return { send: (action: AppAction) => actions.next(action), answers };
}
