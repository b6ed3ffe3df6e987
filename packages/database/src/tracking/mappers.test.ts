/*
 * Checks that a stored record survives the way through the app: it is read into an editable copy,
 * mapped back and written over itself. The properties come from the schemas, so a property that is
 * added to a schema but lost by a mapper makes the test fail.
 */
import { localDatabase } from '../localDatabase';
import { mapRealmMedicationSuperClassToMedicationSuperClass, MedicationCustom } from '../medication/Medication';
import { emptyDatabase } from '../testing/emptyDatabase';
import { mapCustomTagToRealmCustomTag, mapRealmCustomTagToCustomTag } from './customTags';
import {
  mapMealItemToRealmMealItem,
  mapRealmMealItemToMealItem,
  mapRealmTrackingDataToTrackingData,
  mapTrackingDataToRealmTrackingData,
} from './mappers';
import { MealItem } from './MealItem';
import { CustomTag } from './tags';
import { TrackingData } from './TrackingData';

beforeEach(emptyDatabase);

/**
 * Keyed by the type names that the schemas use.
 */
const samples: Record<string, unknown> = { text: 'a', integer: -1, double: 7.5, boolean: true, date: new Date(2026, 2, 3) };

test.each([
  [TrackingData.schema, (stored: never) => mapTrackingDataToRealmTrackingData(mapRealmTrackingDataToTrackingData(stored))],
  [MealItem.schema, (stored: never) => mapMealItemToRealmMealItem(mapRealmMealItemToMealItem(stored))],
  [CustomTag.schema, (stored: never) => mapCustomTagToRealmCustomTag(mapRealmCustomTagToCustomTag(stored))],
  [MedicationCustom.schema, mapRealmMedicationSuperClassToMedicationSuperClass],
])('keeps all properties of $name when an edited copy is saved', ({ name, properties }, edit) => {
  // The question mark of an optional type is removed, so 'date?' finds the sample for 'date'. A
  // type without a sample gets undefined.
  const values = Object.entries(properties).map(([property, type]) => [property, samples[type.replace('?', '')]]);
  const stored = localDatabase.write(() => localDatabase.create(name, Object.fromEntries(values)));
  // `stored` is a live record that the next write changes, so its content must be copied first.
  const before = stored.toJSON();
  // With 'all', Realm updates the record that has the same primary key instead of rejecting the
  // duplicate.
  localDatabase.write(() => localDatabase.create(name, edit(stored as never), 'all'));
  expect(stored.toJSON()).toEqual(before);
});
