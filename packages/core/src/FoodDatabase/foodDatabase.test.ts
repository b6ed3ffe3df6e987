import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { setClock } from '@kelvo/platform/clock';
import { combineReducers } from '@reduxjs/toolkit';

import { authenticateSuccess, contentLanguageChanged } from '../Effects';
import { startStore } from '../Effects/testing';
import { fetchFoodItemsInit, foodItems, foodItemsEpics } from '.';
import { initialFoodItemState } from './foodItemsSlice';

const NOON = Date.parse('2026-03-10T12:00:00Z');
const noonInSeconds = NOON / 1000;

// The functions that the database needs are not faked.
beforeAll(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] }));
afterAll(() => jest.useRealTimers());
afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
});

type Question = { limit: number; offset: number; timestamp?: number | null };

/** Starts the store with a fake server. Every page advances the clock by a minute. */
function startFoods({ foods = 250, filters = 60, state = {} }: { foods?: number; filters?: number; state?: object } = {}) {
  let now = NOON;
  setClock(() => now);
  const pages = (count: number, record: (id: number) => object) =>
    jest.fn(async ({ limit, offset }: Question) => {
      now += 60_000;
      const results = Array.from({ length: Math.max(0, Math.min(limit, count - offset)) }, (_, index) => record(offset + index + 1));
      return { status: 200, data: { results, next: offset + limit < count ? 'next' : null } };
    });
  const server = {
    getFoodItems: pages(foods, (id) => ({ id, name: `Food ${id}`, group: { id: 1, name: 'Obst' }, tags: [{ id: 2, name: 'roh' }] })),
    getFoodItemFilters: pages(filters, (id) => ({ id, name: `Group ${id}`, online: true, tags: [] })),
  };
  const initial = { foodItems: { ...initialFoodItemState, ...state } };
  const store = startStore(
    (given: typeof initial | undefined, action) => combineReducers({ foodItems })(given ?? initial, action),
    foodItemsEpics,
    server,
  );
  return {
    server,
    state: () => store.getState().foodItems,
    send: async (action: { type: string }) => {
      store.dispatch(action);
      await jest.advanceTimersByTimeAsync(10_000);
    },
  };
}

const questions = (call: jest.Mock<unknown, [Question]>) => call.mock.calls.map(([{ offset, timestamp }]) => [offset, timestamp]);
const stored = (type: 'FoodItemSchema' | 'FilterGroup') => localDatabase.objects(type).length;

test('stores all foods after the last page, and at the next start requests only changes since the beginning of that download', async () => {
  const { server, send, state } = startFoods();
  await send(fetchFoodItemsInit());
  expect(questions(server.getFoodItems)).toEqual([0, 100, 200].map((offset) => [offset, null]));
  expect(stored('FoodItemSchema')).toBe(250);
  expect(state()).toMatchObject({ status: 'IDLE', timestamp: noonInSeconds });

  const later = startFoods({ state: { timestamp: 1000 } });
  const changed = { id: 7, name: 'Food 7', group: { id: 1, name: 'Obst' }, tags: [{ id: 6, name: 'Nüsse' }], allergens: ['nuts'] };
  later.server.getFoodItems.mockResolvedValueOnce({ status: 200, data: { results: [changed], next: null } });
  await later.send(fetchFoodItemsInit());
  expect(questions(later.server.getFoodItems)).toEqual([[0, 1000]]);
  expect(stored('FoodItemSchema')).toBe(250);
  expect(localDatabase.objectForPrimaryKey('FoodItemSchema', 7)?.toJSON()).toMatchObject({ allergens: ['nuts'], tags: [{ id: 6 }] });
});

test.each([
  ['fails', () => Promise.reject(new Error('Network Error'))],
  ['never arrives', () => new Promise<never>(() => undefined)],
])('when a page %s, stores nothing and keeps the timestamp; the next attempt continues with this page', async (_, failure) => {
  const { server, send, state } = startFoods({ state: { timestamp: 1000 } });
  const page = server.getFoodItems.getMockImplementation();
  server.getFoodItems.mockImplementation((question) => (question.offset === 100 ? failure() : page?.(question)) as never);
  await send(fetchFoodItemsInit());
  expect([state().status, state().timestamp, stored('FoodItemSchema')]).toEqual(['ERROR', 1000, 0]);

  server.getFoodItems.mockClear();
  server.getFoodItems.mockImplementation(page);
  await send(fetchFoodItemsInit());
  expect(questions(server.getFoodItems)).toEqual([100, 200].map((offset) => [offset, 1000]));
  expect([state().status, state().timestamp, stored('FoodItemSchema')]).toEqual(['IDLE', noonInSeconds, 250]);
});

test('requests foods and groups again if they could not be stored', async () => {
  const { server, send, state } = startFoods({ state: { timestamp: 1000, filtersLastFetchedTimestamp: 1000 } });
  const write = jest.spyOn(localDatabase, 'write').mockImplementation(() => {
    throw new Error('The disk is full');
  });
  await send(fetchFoodItemsInit());
  await send(authenticateSuccess());
  expect(state()).toMatchObject({ timestamp: 1000, filtersLastFetchedTimestamp: 1000 });
  write.mockRestore();
  server.getFoodItems.mockClear();
  server.getFoodItemFilters.mockClear();
  await send(fetchFoodItemsInit());
  await send(authenticateSuccess());
  expect([questions(server.getFoodItems)[0], questions(server.getFoodItemFilters)[0]]).toEqual([
    [0, 1000],
    [0, 1000],
  ]);
  expect([stored('FoodItemSchema'), stored('FilterGroup')]).toEqual([250, 60]);
  expect(state().filtersLastFetchedTimestamp).toBeGreaterThan(noonInSeconds);
});

test('downloads everything again after a change of the language, and retries failed requests until they succeed', async () => {
  const { server, send, state } = startFoods({ state: { timestamp: 1000, filtersLastFetchedTimestamp: 1000 } });
  server.getFoodItems.mockRejectedValueOnce(new Error('Network Error'));
  server.getFoodItemFilters.mockRejectedValueOnce(new Error('Network Error'));
  await send(contentLanguageChanged());
  await send(fetchFoodItemsInit());
  await send(authenticateSuccess());
  expect(questions(server.getFoodItems)).toEqual([0, 0, 100, 200].map((offset) => [offset, null]));
  expect(questions(server.getFoodItemFilters)).toEqual([0, 0, 50].map((offset) => [offset, null]));
  expect([stored('FoodItemSchema'), stored('FilterGroup'), state().foodItemsError]).toEqual([250, 60, null]);
});

test('keeps the timestamp when no group has changed, and requests the groups only once per run', async () => {
  const { server, send, state } = startFoods({ filters: 0, state: { filtersLastFetchedTimestamp: 1000 } });
  await send(authenticateSuccess());
  await send(authenticateSuccess());
  expect(questions(server.getFoodItemFilters)).toEqual([[0, 1000]]);
  expect(state()).toMatchObject({ status: 'IDLE', filtersLastFetchedTimestamp: 1000 });
});
