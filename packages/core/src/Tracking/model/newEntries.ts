import { getTrackingTypeEnumValues, MealItem, TrackingData } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';

/** The empty entries of a new edit: one for each type except `medications2`, whose entries the user adds one by one. */
export function getUnsavedTrackingDefaultValue(): TrackingData[] {
  const timestamptracking = now(); // all entries get the same time, because the journal groups entries by their time
  return getTrackingTypeEnumValues()
    .filter((type) => type !== 'medications2')
    .map((type) => Object.assign(new TrackingData(type), { timestamptracking, mealItems: type === 'food' ? [new MealItem()] : [] }));
}
