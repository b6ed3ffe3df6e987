/*
 * Tests the user's own tags against a real local database: how names are stored, how deleted tags
 * are found, how keys are shown and how tags come back with downloaded entries. Each test starts
 * with no records and one predefined tag, `blood` for stool.
 */
import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import {
  getActiveCustomTagsForTrackingType,
  getDeletedCustomTagFromTagNameAndTrackingType,
  getTagFromKey,
  mapCustomTagToRealmCustomTag,
  setTagSource,
} from './customTags';
import { saveTrackingDataToRealm } from './sync/restoreTracking';
import { CustomTag, Tag } from './tags';

beforeEach(async () => {
  await emptyDatabase();
  setTagSource((type) => (type === 'stool' ? [new Tag({ id: 'addtracking.stool.blood', defaultMessage: 'blood' }, 'blood')] : []));
});
// The source is a module variable and would otherwise outlive these tests.
afterAll(() => setTagSource(() => []));

const store = (tag: CustomTag) => localDatabase.write(() => localDatabase.create('CustomTag', mapCustomTagToRealmCustomTag(tag), 'all'));
const namesOf = (type: string) => getActiveCustomTagsForTrackingType(type).map(({ name }) => name);

test('replaces the separator of stored tags in the names of tags', () => {
  store(new CustomTag('Sauna|Bad', 'stool', 0));
  // The name is assigned after construction, so this covers a separator that the constructor never
  // received.
  store(Object.assign(new CustomTag('x', 'stool', 1), { name: 'a|b' }));
  expect(namesOf('stool')).toEqual(['Sauna/Bad', 'a/b']);
});

test('finds a deleted tag by its exact name and type', () => {
  const tag = new CustomTag('Sauna', 'stool', 0);
  store(Object.assign(tag, { deleted: true }));
  expect(namesOf('stool')).toEqual([]);
  expect(getDeletedCustomTagFromTagNameAndTrackingType('Sauna', 'stool')).toEqual(tag);
  expect(getDeletedCustomTagFromTagNameAndTrackingType('sauna', 'stool')).toBeUndefined();
  expect(getDeletedCustomTagFromTagNameAndTrackingType('Sauna', 'mood')).toBeUndefined();
});

test('shows a stored key as the predefined tag of its type, or as it is when there is none', () => {
  const shown = (key: string, type: string) => getTagFromKey(key, type).getLocalizedName(({ id }) => id);
  expect([shown('blood', 'stool'), shown('blood', 'mood'), shown('Sauna', 'stool')]).toEqual(['addtracking.stool.blood', 'blood', 'Sauna']);
  // Looking up an unknown key builds a tag in memory only and stores nothing.
  expect(localDatabase.objects('CustomTag')).toHaveLength(0);
});

test("restores the user's own tags from a download, except those deleted on this device", async () => {
  store(Object.assign(new CustomTag('Bad', 'mood', 0), { deleted: true }));
  const entry = { trackingType: 'mood', tags: 'blood|Sauna|Bad|Wald' };
  // Both entries carry the same tags, so a tag created for the first must not be created again for
  // the second.
  await saveTrackingDataToRealm([
    { ...entry, realmIdString: 'a' },
    { ...entry, realmIdString: 'b' },
  ]);
  // `blood` is skipped although it is predefined for another type, and `Bad` because its deleted
  // record still counts as known.
  expect(namesOf('mood')).toEqual(['Sauna', 'Wald']);
});
