import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux';
import { combineEpics, createEpicMiddleware } from 'redux-observable';
import { filter, firstValueFrom, Subject } from 'rxjs';

import { tracking } from '..';
import { type AppAction, type AppEpic, type EpicDependencies } from '../../Effects';
import { type TestServer } from '../../Effects/testing';
import * as warningEpics from '../healthWarningEpics';
import { filterMedicationSearchResultsEpic } from '../medicationSearchEpic';
import * as epics from '../trackingEpics';
import { type WithTracking } from '../trackingTypes';

/** Time stands still until a test moves it; the database's own work goes on by itself. */
export function controlTimers(): void {
  beforeAll(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] }));
  afterAll(() => jest.useRealTimers());
}

export async function emptyDatabase(): Promise<void> {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
}

export const entry = (type: string, values: Partial<TrackingData> = {}): TrackingData =>
  Object.assign(new TrackingData(type), { didTrack: true }, values);

/** The journal's part of the app at work, with everything but the server. */
export function startJournal(server: TestServer) {
  const seen = new Subject<AppAction>();
  const middleware = createEpicMiddleware<AppAction, AppAction, WithTracking, EpicDependencies>({
    dependencies: { server: server as EpicDependencies['server'] },
  });
  const store = createStore(combineReducers({ tracking }), applyMiddleware(middleware));
  const watch: AppEpic<WithTracking> = (actions) => {
    actions.subscribe(seen);
    return seen.pipe(filter(() => false));
  };
  middleware.run(
    combineEpics(
      ...([...Object.values(epics), ...Object.values(warningEpics), filterMedicationSearchResultsEpic, watch] as AppEpic<WithTracking>[]),
    ),
  );
  return {
    dispatch: (action: AppAction) => store.dispatch(action),
    state: () => store.getState().tracking,
    /** Sends an action and waits for one of the answers. */
    ask: async (action: AppAction, ...answers: { type: string }[]) => {
      const answer = firstValueFrom(seen.pipe(filter(({ type }) => answers.some((wanted) => wanted.type === type))));
      store.dispatch(action);
      return answer;
    },
  };
}
