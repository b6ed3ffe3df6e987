import { getTrackingTypeEnumValues, MealItem, TrackingData } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';

/** The empty entries that a new edit begins with. Medications are added one by one. */
export function getUnsavedTrackingDefaultValue(): TrackingData[] {
  const timestamptracking = now(); // one moment for all: the journal shows together what has the same time
  return getTrackingTypeEnumValues()
    .filter((type) => type !== 'medications2')
    .map((type) => Object.assign(new TrackingData(type), { timestamptracking, mealItems: type === 'food' ? [new MealItem()] : [] }));
}
