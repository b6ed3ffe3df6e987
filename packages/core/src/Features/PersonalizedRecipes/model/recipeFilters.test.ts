/*
 * Tests the pure functions that count, merge and serialise recipe filters. The options helper
 * turns marks into options whose ids start at 1, so an expected id is the position of its mark.
 * The merge test plays through three states: what the user started from, what the user chose, and
 * what the server holds now.
 */
import { type RecipeFilterCategories } from '../../../Api';
import {
  changedTypes,
  getFilterStatus,
  getNumberOfActiveFilters,
  hasActiveFilters,
  reduceFilters,
  timePosition,
  withChanges,
  withTimePosition,
} from './recipeFilters';

/** Creates an option for each mark. "a" stands for active, "l" for locked. */
const options = (...marks: string[]) =>
  marks.map((mark, index) => ({ id: index + 1, name: '', is_active: mark.includes('a'), is_locked: mark.includes('l') }));

// The third row has an option that is locked but not active: it still counts, so the status is
// "active" even without a questionnaire.
test.each<[RecipeFilterCategories | undefined, { count: number; withT0: string; withoutT0: string }]>([
  [undefined, { count: 0, withT0: 'noFilters', withoutT0: 'noQuestionnaire' }],
  [{ Allergies: options('', '') }, { count: 0, withT0: 'noFilters', withoutT0: 'noQuestionnaire' }],
  [{ Allergies: options('', 'l') }, { count: 1, withT0: 'active', withoutT0: 'active' }],
  [
    { Allergies: options('al'), 'Preparation time': options('', 'a') },
    { count: 2, withT0: 'active', withoutT0: 'active' },
  ],
])('counts the active filters and derives the status from them: %j', (filters, { count, withT0, withoutT0 }) => {
  expect(getNumberOfActiveFilters(filters)).toBe(count);
  expect(hasActiveFilters(filters)).toBe(count > 0);
  expect([getFilterStatus(true, filters), getFilterStatus(false, filters)]).toEqual([withT0, withoutT0]);
});

test('reduceFilters joins the ids of the active options', () => {
  // Option 2 is only locked, so its id is not sent, although it counts as a filter in force.
  expect([reduceFilters(options('a', 'l', 'al')), reduceFilters()]).toEqual(['1,3', '']);
});

test('merges changes made here with changes that another device has saved in the meantime', () => {
  const before = { Allergies: options('', 'a', '', ''), 'Preparation time': options('a', '', ''), Others: options('a') };
  const after = { Allergies: options('a', '', '', ''), 'Preparation time': options('', 'a', ''), Others: options('a') };
  const latest = { Allergies: options('', 'a', 'a', 'al'), 'Preparation time': options('', '', 'a'), Others: options('') };
  // The user switched allergy 1 on and 2 off, so 3 and 4 keep their latest state. For the
  // preparation time the user's whole choice replaces option 3 with 2. "Others" was not touched
  // here, so the latest value wins.
  const all = withChanges(latest, before, after);
  expect(all).toEqual({ Allergies: options('a', '', 'a', 'al'), 'Preparation time': options('', 'a', ''), Others: options('') });
  // Applying the same changes a second time alters nothing, so no category would have to be sent
  // again.
  expect([changedTypes(latest, all), changedTypes(all, withChanges(all, before, after))]).toEqual([['Preparation time', 'Allergies'], []]);
});

test('the slider for the preparation time selects one option or none, even if the server marks two', () => {
  const times = options('', 'a', 'a');
  // The first active option decides, which gives 2. Without options, findIndex returns -1, which
  // becomes 0.
  expect([timePosition(times), timePosition()]).toEqual([2, 0]);
  // Position 0 matches no index and clears both marks, while 1 and 3 select exactly one option.
  expect([0, 1, 3].map((position) => reduceFilters(withTimePosition(times, position)))).toEqual(['', '1', '3']);
});
