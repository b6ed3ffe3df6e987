/*
 * Tests the `diet` reducer directly: which actions raise the version, which leave it alone, and
 * that versions keep growing even if the last one was not stored.
 */
import { openLocalDatabase } from '@kelvo/database';

import { AccountInfoService, getUserMetadataSuccess, setAccountInfo } from '../Account';
import { userChanged } from '../Effects';
import { diet, type DietState, dietChanged } from './dietSlice';

/**
 * Applies the actions in order to the initial state, which the reducer returns for an action that
 * it doesn't know.
 */
const after = (...actions: { type: string }[]): DietState => actions.reduce(diet, diet(undefined, { type: '' }));
const said = (allergies: string[], ...groups: string[]) => getUserMetadataSuccess({ allergies, groups });
/**
 * The first account data only fill `said`. Without them, the next data would count as the first
 * and not as a change.
 */
const known = [said(['milk'], 'ibs_study')];

test.each<[string, { type: string }, boolean]>([
  ['the account data are the same as before', said(['milk'], 'ibs_study', 'diga'), false],
  ['another device has added an allergy', said(['milk', 'nuts']), true],
  ['an allergy was removed', said([]), true],
  ['a flare-up has begun', said(['milk'], 'flare_up'), true],
  ['the response to another upload contains a new allergy', setAccountInfo({ allergies: ['milk', 'egg'], groups: [] } as never), true],
  ['the questionnaire was answered', dietChanged(), true],
  ['another user signs in', userChanged({}), true],
])('marks lists as outdated only when the diet may have changed: %s', (_, action, isChanged) => {
  const before = after(...known);
  expect(diet(before, action).version > before.version).toBe(isChanged);
});

test('an account that is read back from the database does not count as a change', async () => {
  await openLocalDatabase();
  const metadata = { allergies: ['nuts', 'milk'], groups: ['ibs_study', 'flare_up'] };
  const stored = AccountInfoService.synchronize(metadata);
  // The allergies are deliberately compared in their given order, because `serializeDiet` doesn't
  // sort them: storing and reading must return them as they were.
  const before = diet(undefined, getUserMetadataSuccess(metadata));
  // `toBe` demands the same object, so not even an equal copy of the state may be returned.
  expect(diet(before, setAccountInfo(stored as NonNullable<typeof stored>))).toBe(before);
});

test('the first account data after a change do not count as another change, and no version is ever used twice', () => {
  const changed = after(...known, dietChanged());
  expect(diet(changed, said(['milk', 'nuts'])).version).toBe(changed.version);
  // From version 0, the next is the larger of 1 and the current time, so the time wins. The change
  // after it adds at least 1, even within the same millisecond.
  const restarted = diet({ ...changed, version: 0 as never }, dietChanged()); // as if the app had ended before the last version was stored
  expect(restarted.version).toBeGreaterThan(0);
  expect(diet(restarted, dietChanged()).version).toBeGreaterThan(changed.version);
});
