import { applyMiddleware, legacy_createStore as createStore, type Reducer } from '@reduxjs/toolkit';
import { createEpicMiddleware } from 'redux-observable';
import { Subject, takeUntil } from 'rxjs';

import { type AppAction } from './actions';
import { type AppEpic, combineAppEpics, type EpicDependencies } from './epics';

export type TestServer = { [Call in keyof EpicDependencies['server']]?: unknown };

// Epics never complete, and their timers would keep the test process alive. Benchmarks run in a page, where `afterAll` doesn't exist.
const testsEnded = new Subject<void>();
if ('afterAll' in globalThis) {
  afterAll(() => testsEnded.next());
}

/** Runs some slices and epics of the app; `server` replaces the API. `seen` holds every action so far. */
export function startStore<State>(reducer: Reducer<State, AppAction>, epics: readonly AppEpic<State>[], server: TestServer = {}) {
  const seen: AppAction[] = [];
  const dependencies = { server: server as EpicDependencies['server'] };
  const middleware = createEpicMiddleware<AppAction, AppAction, State, EpicDependencies>({ dependencies });
  const noted: Reducer<State, AppAction> = (state, action) => {
    seen.push(action);
    return reducer(state, action);
  };
  const store = createStore(noted, applyMiddleware(middleware));
  middleware.run((...tools) => combineAppEpics(...epics)(...tools).pipe(takeUntil(testsEnded)));
  return { ...store, seen };
}
