/*
 * Fills the journal with just over 50 medication entries and checks which of them are offered
 * again, in what order and with which values.
 */
import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { getRecentlyUsedMedications } from './recentMedications';

beforeEach(emptyDatabase);

test('offers each recently taken medication once, with the last amount', () => {
  let minute = 0;
  // The key uses `minute` before the increment, so each entry has its own key and a later time
  // than the one before.
  const take = (values: object) =>
    localDatabase.create('TrackingData', {
      realmIdString: `entry ${minute}`,
      trackingType: 'medications2',
      timestampentry: new Date(2026, 0, 1, 0, minute++),
      ...values,
    });
  localDatabase.write(() => {
    // There are 51 medication entries in all: this one, 47, and three more. Only the latest 50 are
    // searched, so this oldest one drops out.
    take({ text: 'forgotten' });
    for (let value = 1; value <= 47; value++) {
      take({ text: 'Tee', value });
    }
    // Deleted entries are offered too, since only the tracking type is filtered.
    take({ medication: { id: 7, name: 'Magnesium' }, medicationUnit: { id: 1, name: 'mg' }, value: 500, deleted: true });
    // Has no medication name and is skipped, but still takes one of the 50 places.
    take({});
    take({ text: 'Tee', value: 48 });
    take({ text: 'not a medication', trackingType: 'notes' });
  });
  const recent = getRecentlyUsedMedications();
  expect(recent.map((entry) => [entry.getMedicationName(), entry.value])).toEqual([
    ['Tee', 48],
    ['Magnesium', 500],
  ]);
  expect(recent[1]).toMatchObject({ medicationUnit: { name: 'mg' }, needsSync: true });
  expect(recent[1]?.timestampentry).toBeUndefined();
  expect(localDatabase.objectForPrimaryKey('TrackingData', recent[0]?.realmIdString ?? '')).toBeNull();
});
