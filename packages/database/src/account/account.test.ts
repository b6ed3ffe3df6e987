/*
 * Checks account records against a real `localDatabase` that is emptied before each test. It
 * covers the round trip from model to stored record and back, the fallback for disease codes, and
 * the language setting that the app's locale follows.
 */
import { getCurrentAppLocale } from '@kelvo/app-config/locale';

import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { AccountInfo, formatDiseases, mapAccountInfoToRealmAccountInfo } from './AccountInfo';
import { getUserSettings, setUserLanguage } from './userSettings';

beforeEach(emptyDatabase);

test('stores a new account and copies it back into a plain object', () => {
  const account = new AccountInfo();
  const stored = localDatabase.write(() => localDatabase.create('AccountInfo', account));
  expect(mapAccountInfoToRealmAccountInfo(stored)).toEqual({ ...account });
  expect(account).toMatchObject({ phoneNumber: '', sex: null, needsSync: true, doNotTrack: true, diseases: [], acceptedPrivacyVersion: 0 });
  // A partial account gains its missing lists, but no other starting values are required here.
  expect(mapAccountInfoToRealmAccountInfo({ email: 'a' })).toMatchObject({ email: 'a', allergies: [], diseases: [] });
});

test('unknown disease codes count as irritable bowel', () => {
  expect(formatDiseases(['IBD:UC', 'new'])).toEqual(['IBD:UC', 'IBS']);
  expect(formatDiseases(undefined)).toBeUndefined();
});

test('keeps a single language setting and uses it as the language of the app', () => {
  expect(getCurrentAppLocale()).toBe('de');
  const { realmIdString } = getUserSettings();
  // The second call must find the record that the first one left, not create another with a new
  // key.
  expect(getUserSettings().realmIdString).toBe(realmIdString);
  setUserLanguage('en');
  // Changing the language has to update the existing record: the key is the same and there is
  // still one record.
  expect(localDatabase.objects('UserSetting').map((setting) => ({ ...setting }))).toEqual([{ realmIdString, language: 'en' }]);
  expect(getCurrentAppLocale()).toBe('en');
});
