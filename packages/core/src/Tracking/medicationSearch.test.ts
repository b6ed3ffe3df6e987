/*
 * Tests the medication search from the dispatched query to the list in the journal's state, with a
 * mocked server and a local database that is refilled before each test. Time is faked, so each
 * step says how many milliseconds pass after typing. The default of 200 is exactly the typing
 * pause, which means the request goes out and an immediate answer is already in the list.
 */
import { localDatabase, MedicationCustom } from '@kelvo/database';

import { filterMedicationSearchResultsActionCreator as searchFor, initMedicationSearchResultsActionCreator } from '.';
import { emptyDatabase, startJournal } from './testing/journal';

beforeEach(async () => {
  await emptyDatabase();
  localDatabase.write(() => {
    // The index becomes the id: "Stück" is 0 and therefore the first unit, "ml" is 1.
    ['Stück', 'ml'].forEach((name, id) => localDatabase.create('MedicationUnit', { id, name }));
    ['Calm Tea', 'Teebaumöl'].forEach((name) => localDatabase.create('MedicationCustom', new MedicationCustom(name)));
  });
  jest.useFakeTimers();
});
// Real timers must be back before the next test empties the database.
afterEach(() => jest.useRealTimers());

type Page = { query: string; offset: number };
const medications = (...ids: number[]) => ids.map((id) => ({ id, name: `Mittel ${id}` }));

function startSearch(answer: (page: Page) => unknown) {
  // Being async, the mock turns an error thrown by `answer` into a rejected promise, like a failed
  // request.
  const searchMedications = jest.fn(async (page: Page) => ({ data: await answer(page) }));
  const journal = startJournal({ searchMedications });
  return {
    requests: () => searchMedications.mock.calls.map(([{ query, offset }]) => `${query} ${offset}`),
    names: () => journal.state().medicationSearchResults.map(({ name }) => name),
    page: () => journal.state().medicationsPage,
    result: (index: number) => journal.state().medicationSearchResults[index],
    pick: () => journal.dispatch(initMedicationSearchResultsActionCreator([])),
    type: async (query: string, wait = 200) => {
      journal.dispatch(searchFor(query));
      await jest.advanceTimersByTimeAsync(wait);
    },
  };
}

test('debounces typing: sends only one request, for the last text', async () => {
  const search = startSearch(() => ({ results: medications(1) }));
  // After 150 ms the pause of 200 ms is still running, so the next text cancels this search before
  // it sends anything.
  await search.type('ab', 150);
  await search.type('abc');
  expect(search.requests()).toEqual(['abc 0']);
  expect(search.names()).toEqual(['Mittel 1']);
  await search.type('');
  expect(search.names()).toEqual([]);
  expect(search.requests()).toHaveLength(1);
});

test('appends further pages without duplicates, and starts over for another query', async () => {
  const search = startSearch(({ query, offset }) =>
    query === 'other'
      ? { results: medications(9) }
      : { results: offset ? medications(2, 3) : medications(1, 2), next: offset ? null : 'more' },
  );
  await search.type('tea');
  expect(search.names()).toEqual(['Mittel 1', 'Mittel 2', 'Calm Tea']);
  // The same query again asks for the next page. It brings 2 and 3; the repeated 2 keeps its old
  // place, and 3 lands behind the user's own "Calm Tea".
  await search.type('tea');
  expect(search.names()).toEqual(['Mittel 1', 'Mittel 2', 'Calm Tea', 'Mittel 3']);
  expect(search.page()).toBeNull();
  await search.type('other');
  expect(search.requests()).toEqual(['tea 0', 'tea 100', 'other 0']);
  expect(search.names()).toEqual(['Mittel 9']);
});

test('ignores a response that arrives after the user picked a result, and the same query can be searched again', async () => {
  // The answer takes 100 ms, so after the usual wait of 200 ms the request has been sent but is
  // still pending.
  const search = startSearch(() => new Promise((resolve) => setTimeout(() => resolve({ results: medications(1), next: 'more' }), 100)));
  await search.type('mit');
  search.pick();
  await jest.advanceTimersByTimeAsync(1000);
  expect(search.names()).toEqual([]);
  await search.type('mit', 1000);
  await search.type('mit', 1000);
  search.pick();
  await search.type('mit', 1000);
  // The first request was discarded by the pick, the second and third load two pages, and the
  // second pick makes the last one start at offset 0 again.
  expect(search.requests()).toEqual(['mit 0', 'mit 0', 'mit 100', 'mit 0']);
});

test('keeps the list when a further page fails to load, and can request that page again', async () => {
  let isUp = true;
  // The offset doubles as the id, so the names reveal which page was loaded.
  const search = startSearch(({ offset }) => {
    if (!isUp) {
      throw new Error('Network Error');
    }
    return { results: medications(offset), next: 'more' };
  });
  await search.type('mit');
  isUp = false;
  await search.type('mit');
  expect(search.names()).toEqual(['Mittel 0']);
  isUp = true;
  // The failure left the page number at 1, so this asks for offset 100 again.
  await search.type('mit');
  expect(search.names()).toEqual(['Mittel 0', 'Mittel 100']);
});

test('finds the user’s own medications by any part of their names, also offline', async () => {
  const search = startSearch(() => ({ results: [] }));
  // The typed text itself follows as a new medication unless a known name equals it exactly:
  // "calm" differs from "Calm Tea" in case and length, while the trimmed third query matches.
  for (const [query, found] of [
    ['calm', ['Calm Tea', 'calm']],
    ['tee', ['Teebaumöl', 'tee']],
    ['Calm Tea ', ['Calm Tea']], // keyboards add a space after a suggested word
  ] as const) {
    await search.type(query);
    expect(search.names()).toEqual(found);
  }
  const offline = startSearch(() => Promise.reject(new Error('Network Error')));
  // Stored catalogue medications are only searched when the first page fails, and they come before
  // the user's own.
  localDatabase.write(() => localDatabase.create('Medication', { id: 1, name: 'Teerseife' }));
  await offline.type('tee');
  expect(offline.names()).toEqual(['Teerseife', 'Teebaumöl', 'tee']);
});

test('offers the typed name as a new medication when the catalogue does not know it or times out', async () => {
  const search = startSearch(({ query }) => (query === 'slow' ? new Promise(() => undefined) : { results: [] }));
  await search.type('Kräuter');
  expect(search.result(0)).toMatchObject({ name: 'Kräuter', id: -1, defaultUnit: { name: 'Stück' } });
  // Offering a name doesn't store it: only the two medications from the setup exist.
  expect(localDatabase.objects('MedicationCustom').length).toBe(2);
  // 200 ms of typing pause plus 5500 ms of timeout.
  await search.type('slow', 5700);
  expect(search.names()).toEqual(['slow']);
});

test('stores found medications with their unit, or with the first unit when they have none', async () => {
  const search = startSearch(() => ({
    results: [
      { id: 1, name: 'Saft', barcode: '42', unit: { id: 1, name: 'ml' } },
      { id: 2, name: 'Pille' },
    ],
  }));
  await search.type('a');
  expect(localDatabase.objects('Medication').map(({ name, barCodes, defaultUnit }) => [name, barCodes, defaultUnit?.name])).toEqual([
    ['Saft', '42', 'ml'],
    ['Pille', null, 'Stück'],
  ]);
});
