import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import { combineReducers } from 'redux';

import { tracking, trackingEpics } from '..';
import { type AppAction } from '../../Effects';
import { startStore, type TestServer } from '../../Effects/testing';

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
  const store = startStore(combineReducers({ tracking }), trackingEpics, server);
  return {
    dispatch: (action: AppAction) => store.dispatch(action),
    seen: store.seen,
    state: () => store.getState().tracking,
    /** Sends an action and waits for one of the answers. */
    ask: async (action: AppAction, ...answers: { type: string }[]) => {
      const before = store.seen.length;
      const answer = () => store.seen.slice(before).find(({ type }) => answers.some((wanted) => wanted.type === type));
      store.dispatch(action);
      while (!answer()) {
        await new Promise((resolve) => setImmediate(resolve));
      }
      return answer();
    },
  };
}
