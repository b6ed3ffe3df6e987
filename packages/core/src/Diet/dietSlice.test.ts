import { openLocalDatabase } from '@kelvo/database';

import { AccountInfoService, getUserMetadataSuccess, setAccountInfo } from '../Account';
import { userChanged } from '../Effects';
import { diet, type DietState, dietChanged } from './dietSlice';

const after = (...actions: { type: string }[]): DietState => actions.reduce(diet, diet(undefined, { type: '' }));
const said = (allergies: string[], ...groups: string[]) => getUserMetadataSuccess({ allergies, groups });
const known = [said(['milk'], 'ibs_study')];

test.each<[string, { type: string }, boolean]>([
  ['the account says the same again', said(['milk'], 'ibs_study', 'diga'), false],
  ['another device has added an allergy', said(['milk', 'nuts']), true],
  ['an allergy was taken back', said([]), true],
  ['a flare-up has begun', said(['milk'], 'flare_up'), true],
  ['it comes with an upload of something else', setAccountInfo({ allergies: ['milk', 'egg'], groups: [] } as never), true],
  ['the questionnaire was answered', dietChanged(), true],
  ['somebody else signs in', userChanged({}), true],
])('lists are out of date when needed: %s', (_, action, isChanged) => {
  const before = after(...known);
  expect(diet(before, action).version > before.version).toBe(isChanged);
});

test('the account says the same when it comes back from the database', async () => {
  await openLocalDatabase();
  const metadata = { allergies: ['nuts', 'milk'], groups: ['ibs_study', 'flare_up'] };
  const stored = AccountInfoService.synchronize(metadata);
  const before = diet(undefined, getUserMetadataSuccess(metadata));
  expect(diet(before, setAccountInfo(stored as NonNullable<typeof stored>))).toBe(before);
});

test('what the account says after a change is no second one, and no version ever comes back', () => {
  const changed = after(...known, dietChanged());
  expect(diet(changed, said(['milk', 'nuts'])).version).toBe(changed.version);
  const restarted = diet({ ...changed, version: 0 as never }, dietChanged()); // the last one was not on the disk yet
  expect(restarted.version).toBeGreaterThan(0);
  expect(diet(restarted, dietChanged()).version).toBeGreaterThan(changed.version);
});
