import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import { combineReducers } from '@reduxjs/toolkit';

import { tracking, trackingEpics } from '..';
import { type AppAction } from '../../Effects';
import { startStore, type TestServer } from '../../Effects/testing';

/** Fakes the timers, so that time only passes when a test advances it. The functions that the database needs stay real. */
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

/** Runs the real reducer and epics of the journal with a fake server. */
export function startJournal(server: TestServer) {
  const store = startStore(combineReducers({ tracking }), trackingEpics, server);
  return {
    dispatch: (action: AppAction) => store.dispatch(action),
    seen: store.seen,
    state: () => store.getState().tracking,
    /** Dispatches an action and waits until an action of one of the types in `answers` follows. */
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
