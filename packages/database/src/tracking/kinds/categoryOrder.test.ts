/*
 * Tests which categories and types the journal shows and in which order, first with the defaults
 * of each program, then with saved records. The database is emptied before each test and the
 * account source is reset after it, since both are shared state.
 */
import { localDatabase } from '../../localDatabase';
import { emptyDatabase } from '../../testing/emptyDatabase';
import {
  getTrackingCategoryElementListFull,
  setAccountSource,
  trackingCategoriesActiveOnlyOrdered,
  trackingTypesActiveOrdered,
} from './categoryOrder';
import { TrackingCategory } from './trackingTypes';

beforeEach(emptyDatabase);
afterEach(() => setAccountSource(() => ({})));

test('returns all categories for each program, in the default order of that program', () => {
  for (const program of ['IBS', 'IBD', 'HB']) {
    const list = getTrackingCategoryElementListFull(program);
    // Comparing sorted lists finds a category that is missing from a program's order or listed
    // twice.
    expect(list.map(({ categoryType }) => categoryType).toSorted()).toEqual(Object.values(TrackingCategory).toSorted());
    expect(list.map(({ indexPosition }) => indexPosition)).toEqual([...list.keys()]);
  }
  expect(trackingTypesActiveOrdered('weekly', 'IBS').join(' ')).toBe(
    'food water stool pain bloating stomachPain fullness heartburn reflux mood stress medications2 weight periodCycle skin workout sleep headache otherPain notes additionalSymptoms',
  );
  // Food, medications, skin, notes and additional symptoms drop out because they have no slider.
  // Weight has none either, but stays.
  expect(trackingTypesActiveOrdered('monthly', 'HB').join(' ')).toBe(
    'water heartburn reflux stomachPain fullness weight sleep mood stress stool pain bloating periodCycle workout headache otherPain',
  );
  // `toString` exists on every plain object, so it shows that inherited names don't count as
  // programs.
  expect([undefined, null, 'toString'].flatMap((program) => getTrackingCategoryElementListFull(program))).toEqual([]);
});

test('hides the period category for men', () => {
  setAccountSource(() => ({ sex: 'male' }));
  expect(trackingCategoriesActiveOnlyOrdered('IBS').map(({ categoryType }) => categoryType)).not.toContain('periodCategory');
  setAccountSource(() => ({ sex: null }));
  // All 16 categories are active, as an unknown sex hides nothing.
  expect(trackingCategoriesActiveOnlyOrdered('IBS')).toHaveLength(16);
});

test('uses the order that the user has saved, whatever the program', () => {
  const store = (categoryType: string, indexPosition: number, isActive = true) =>
    localDatabase.write(() => localDatabase.create('TrackingCategoryElement', { categoryType, indexPosition, isActive }));
  store('moodyCategory', 9);
  expect(() => getTrackingCategoryElementListFull('IBS')).toThrow('Tracking Category provided is not present');
  // The unknown category must go first, or every later read of the list would throw as well.
  localDatabase.write(() => localDatabase.deleteAll());
  store('sleepCategory', 7);
  store('waterCategory', 3, false);
  store('medicationsCategory', 2.5);
  // Saved records replace the defaults completely: the other 13 categories aren't filled in, and
  // the program has no influence.
  expect(getTrackingCategoryElementListFull('HB')).toEqual([
    { categoryType: 'medicationsCategory', isActive: true, indexPosition: 2.5, icon: 'iCNTrackingMeds' },
    { categoryType: 'waterCategory', isActive: false, indexPosition: 3, icon: 'iCNTrackingWater' },
    { categoryType: 'sleepCategory', isActive: true, indexPosition: 7, icon: 'iCNTrackingSleep' },
  ]);
  // Water is missing because it is inactive, and `medications` because overviews leave that type
  // out.
  expect(trackingTypesActiveOrdered('daily')).toEqual(['medications2', 'sleep']);
});
