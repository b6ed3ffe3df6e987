import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { setClock } from '@kelvo/platform/clock';
import { combineReducers } from '@reduxjs/toolkit';

import { diet, dietChanged } from '../../Diet';
import { appHasComeForeground, authenticateSuccess, contentLanguageChanged } from '../../Effects';
import { startStore, type TestServer } from '../../Effects/testing';
import {
  enablePreviewMode,
  fetchArticleFoodItemsInit,
  fetchArticleRecipeListInit,
  fetchFoodListFilters,
  fetchGoalsInit,
  fetchProgramsInit,
  type FoodListFilters,
  patchArticleProgressInit,
  setFoodListFilters,
} from '../articlesActions';
import { articlesEpics } from '../articlesEpics';
import { getKnownFoodListFilters } from '../articlesSelectors';
import { articlesReducer } from '../articlesSlice';

const NOON = Date.parse('2026-03-10T12:00:00Z');
const LIST = 31;

beforeAll(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] }));
afterAll(() => jest.useRealTimers());
beforeEach(async () => {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
});

type Question = { limit: number; offset: number; timestamp?: number | null };

/** Fakes a paged request for `count` records. Every page advances the clock by a minute. */
function pages(count: number, record: (id: number) => object) {
  let now = NOON;
  setClock(() => now);
  return jest.fn(async ({ limit, offset }: Question) => {
    now += 60_000;
    const results = Array.from({ length: Math.max(0, Math.min(limit, count - offset)) }, (_, index) => record(offset + index + 1));
    return { status: 200, data: { results, next: offset + limit < count ? 'next' : null } };
  });
}

const questions = (call: jest.Mock<unknown, [Question]>) => call.mock.calls.map(([{ offset, timestamp }]) => [offset, timestamp]);

function start(server: TestServer) {
  const store = startStore(combineReducers({ articles: articlesReducer, diet }), articlesEpics, server);
  const send = async (action: { type: string }) => {
    store.dispatch(action);
    await jest.advanceTimersByTimeAsync(10_000);
  };
  return { send, dispatch: store.dispatch, state: () => store.getState().articles, root: store.getState };
}

describe('the program’s content', () => {
  const program = (id: number) => ({ id, disease: 'IBS', videoDuration: '95', symptoms: [{ id: 7, name: 'Fieber' }] });
  const startPrograms = () => {
    const getProgramsPage = pages(250, program);
    const getModules = pages(1, (id) => ({ id, online: true, terminator: true, phases: [{ id: 9, title: 'Woche 1', articles: [4, 5] }] }));
    return { getProgramsPage, ...start({ getProgramsPage, getModules }) };
  };

  test('is stored after the last page, and the next start requests only changes since the beginning of that download', async () => {
    const { getProgramsPage, send, state } = startPrograms();
    await send(fetchProgramsInit());
    expect(questions(getProgramsPage)).toEqual([0, 100, 200].map((offset) => [offset, null]));
    expect(state().fetchedProgramsTimestamp).toBe(NOON / 1000);
    expect(localDatabase.objects('Program')).toHaveLength(250);
    expect(localDatabase.objectForPrimaryKey('Program', 250)?.toJSON()).toMatchObject({
      videoDuration: 95,
      symptoms: [{ name: 'Fieber' }],
    });
    expect(localDatabase.objectForPrimaryKey('Phase', 9)).toMatchObject({ online: true, terminator: true });

    getProgramsPage.mockClear();
    getProgramsPage.mockRejectedValueOnce(new Error('Network Error'));
    await send(fetchProgramsInit());
    await send(fetchProgramsInit());
    await send(enablePreviewMode());
    expect(questions(getProgramsPage).map(([, since]) => since)).toEqual([
      ...Array<number>(4).fill(NOON / 1000), // the first one failed
      ...Array<number>(3).fill(NOON / 1000 + 60),
      null,
      null,
      null,
    ]);
  });

  test('is rejected as a whole when a new program has no disease, while a known program keeps its disease', async () => {
    const getProgramsPage = pages(3, (id) => (id === 2 ? { id } : program(id)));
    const { send, state } = start({ getProgramsPage, getModules: pages(0, program) });
    const diseases = () => localDatabase.objects('Program').map(({ disease }) => disease);
    await send(fetchProgramsInit());
    expect([diseases(), state().fetchedProgramsTimestamp]).toEqual([[], null]);

    localDatabase.write(() => localDatabase.create('Program', { id: 2, disease: 'HB' }));
    await send(fetchProgramsInit());
    expect(diseases()).toEqual(['HB', 'IBS', 'IBS']);
  });

  test('stores the other goals when one is invalid, and requests them again at the next start', async () => {
    const { send, state } = start({ getGoals: pages(5, (id) => ({ id, text: id === 3 ? { de: 'Ziel' } : 'Ziel' })) });
    await send(fetchGoalsInit());
    expect([localDatabase.objects('Goal').map(({ id }) => id), state().fetchedGoalsTimestamp]).toEqual([[1, 2, 4, 5], null]);
  });

  test('is downloaded from the beginning when the user changes the language meanwhile', async () => {
    const { getProgramsPage, dispatch, send } = startPrograms();
    dispatch(fetchProgramsInit());
    await send(contentLanguageChanged());
    expect(questions(getProgramsPage).map(([offset]) => offset)).toEqual([0, 0, 100, 200]);
  });
});

test('recipe lists that are loaded at the second attempt do not count as failed', async () => {
  const getArticleRecipeList = jest.fn(async () => ({ status: 200, data: { results: [], next: null } }));
  getArticleRecipeList.mockRejectedValueOnce(new Error('Network Error'));
  const { send, state } = start({ getArticleRecipeList });
  await send(fetchArticleRecipeListInit());
  expect(state()).toMatchObject({ hasRecipeListsError: false, fetchedArticleRecipeListTimestamp: expect.any(Number) as number });
});

test('a food list is complete only after its last page, and keeps the user’s labels except a "good" that is withdrawn', async () => {
  const getArticleFoodItems = pages(539, (id) => ({ id, label: 'good' }));
  const { send, state } = start({ getArticleFoodItems });
  const page = getArticleFoodItems.getMockImplementation();
  getArticleFoodItems.mockImplementation(async (question) => {
    if (question.offset === 300) {
      throw new Error('Network Error');
    }
    return page?.(question) as never;
  });
  await send(fetchArticleFoodItemsInit(LIST));
  expect([localDatabase.objects('ArticleFoodListItem').length, state().articleFoodListIds]).toEqual([300, []]);

  const rated = localDatabase.objectForPrimaryKey('ArticleFoodListItem', `17_${LIST}`);
  localDatabase.write(() => Object.assign(rated ?? {}, { label: 'bad' }));
  getArticleFoodItems.mockImplementation(page);
  await send(fetchArticleFoodItemsInit(LIST));
  expect([localDatabase.objects('ArticleFoodListItem').length, state().articleFoodListIds]).toEqual([539, [LIST]]);
  expect(rated?.label).toBe('bad');

  const corrected = [17, 18].map((id) => ({ id, label: 'risky', cannotBeGood: true }));
  getArticleFoodItems.mockResolvedValueOnce({ status: 200, data: { results: corrected, next: null } });
  await send(fetchArticleFoodItemsInit(LIST));
  const labelOf = (id: number) => localDatabase.objectForPrimaryKey('ArticleFoodListItem', `${id}_${LIST}`)?.label;
  expect([labelOf(17), labelOf(18), labelOf(19)]).toEqual(['bad', 'risky', 'good']);
});

describe('what the user must avoid', () => {
  const choice = (tagFiltersById: FoodListFilters['tagFiltersById']): FoodListFilters => ({
    foodGroupFiltersById: {},
    tagFiltersById,
    allFilterItemsVisible: !Object.values(tagFiltersById).includes(true),
  });
  /** Starts the store with a fake server. Tests change `onServer` to simulate other devices or the questionnaire. */
  const startFilters = (...hiddenTags: number[]) => {
    const onServer = { hiddenTags };
    const patchFoodListFiltersCall = jest.fn(async (_: number, tags: number[]) => {
      onServer.hiddenTags = tags;
      return { status: 200, data: { hiddenTags: tags } };
    });
    const getFoodListFiltersCall = jest.fn(async () => ({ status: 200, data: { ...onServer } }));
    const store = start({ patchFoodListFiltersCall, getFoodListFiltersCall });
    const known = () => getKnownFoodListFilters(store.root(), LIST);
    return {
      ...store,
      patchFoodListFiltersCall,
      getFoodListFiltersCall,
      onServer,
      hidden: () => known() && Object.keys(known()?.tagFiltersById ?? {}).map(Number),
      choose: (tags: FoodListFilters['tagFiltersById']) => setFoodListFilters(LIST, { ...known(), ...choice(tags) }),
    };
  };

  test('is known after the server has returned it, and unknown again after a change of the diet', async () => {
    const { send, hidden, getFoodListFiltersCall, onServer } = startFilters(6, 31);
    expect(hidden()).toBeUndefined();
    getFoodListFiltersCall.mockRejectedValueOnce(new Error('Network Error'));
    await send(fetchFoodListFilters(LIST));
    expect(hidden()).toBeUndefined();
    await send(fetchFoodListFilters(LIST));
    expect(hidden()).toEqual([6, 31]);

    onServer.hiddenTags = [6, 8, 31];
    await send(dietChanged());
    expect(hidden()).toBeUndefined();
    await send(fetchFoodListFilters(LIST));
    expect(hidden()).toEqual([6, 8, 31]);
  });

  test.each<[string, FoodListFilters['tagFiltersById'], number[]]>([
    ['a tag that is switched on', { 3: true }, [6, 8, 31, 3]],
    ['a tag that is switched off', { 6: true, 31: false }, [6, 8]],
    ['a choice that an older version of the app made without knowing the list', { 4: true }, [6, 8, 31, 4]],
  ])('is merged with what another device has added: %s', async (_, tags, after) => {
    const { send, hidden, choose, onServer } = startFilters(6, 31);
    await send(fetchFoodListFilters(LIST));
    onServer.hiddenTags = [6, 8, 31];
    await send(choose(tags));
    expect(onServer.hiddenTags).toEqual(after);
    expect(hidden()).toEqual([...after].sort((a, b) => a - b));
  });

  test('is uploaded at the next start if the server was unreachable; a tag switched off before a new allergy stays on', async () => {
    const { send, hidden, choose, onServer, patchFoodListFiltersCall } = startFilters(6);
    await send(fetchFoodListFilters(LIST));
    patchFoodListFiltersCall.mockRejectedValueOnce(new Error('Network Error'));
    await send(choose({ 6: false, 31: true }));
    expect(onServer.hiddenTags).toEqual([6]);
    expect(hidden()).toEqual([6, 31]); // 6 is in the list, but switched off
    await send(dietChanged());
    await send(authenticateSuccess());
    await send(authenticateSuccess());
    expect(patchFoodListFiltersCall.mock.calls.map(([, tags]) => tags)).toEqual([[31], [6, 31]]);
    expect(hidden()).toEqual([6, 31]);
  });

  test('keeps the later of two quick changes, and does not overwrite it with the response to the earlier one', async () => {
    const { dispatch, send, hidden, choose, onServer } = startFilters(6);
    await send(fetchFoodListFilters(LIST));
    dispatch(choose({ 6: true, 31: true }));
    await send(choose({ 6: true, 31: false, 8: true }));
    expect([onServer.hiddenTags, hidden()]).toEqual([
      [6, 8],
      [6, 8],
    ]);
  });
});

test('retries the report of a finished article until the server has confirmed it', async () => {
  const patchArticleProgress = jest.fn(async ({ id }: { id: number }) => {
    if (id === 4) {
      throw new Error('Network Error');
    }
    return { status: id === 5 ? 201 : 204, data: { detail: 'Queued' } };
  });
  const { dispatch, send, state } = start({ patchArticleProgress });
  [4, 5].forEach((articleId) => dispatch(patchArticleProgressInit({ articleId, programId: 5, progress: 1 })));
  expect(state().reportsUnderWay).toBe(2);
  await send(patchArticleProgressInit({ articleId: 6, programId: 5, progress: 1 }));
  expect([state().reportsUnderWay, Object.keys(state().unsentProgress)]).toEqual([0, ['4', '5']]);

  patchArticleProgress.mockReset().mockResolvedValue({ status: 200, data: { detail: '' } });
  patchArticleProgress.mockRejectedValueOnce(new Error('Network Error'));
  await send(authenticateSuccess());
  await send(appHasComeForeground());
  await send(appHasComeForeground());
  expect(patchArticleProgress.mock.calls.map(([{ id }]) => id)).toEqual([4, 5, 4]);
  expect(state().unsentProgress).toEqual({});
});
