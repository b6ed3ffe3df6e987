import { localDatabase } from '../localDatabase';
import { type RecordTypes } from '../recordTypes';
import { restoreCustomTags } from '../tracking/customTags';
import { mapMealItemToRealmMealItem, mapRealmMealItemToMealItem, mapTrackingDataToRealmTrackingData } from '../tracking/mappers';
import { type MealItem } from '../tracking/MealItem';
import { getTrackingDataToSync } from '../tracking/syncTracking';
import { type TrackingData } from '../tracking/TrackingData';
import { type AccountInfo } from './AccountInfo';

/** No server knows these: whoever comes back would miss them for ever. */
const onlyHere = ['MedicationCustom', 'CustomTag', 'Reminder', 'TrackingCategoryElement'] as const;

interface Work {
  entries: TrackingData[];
  /** Favourites, which are never downloaded, and meals whose photo has not been sent. */
  meals: MealItem[];
  own: Partial<Record<(typeof onlyHere)[number], object[]>>;
  feedback: RecordTypes['Feedback'][];
  /** What he had changed of his account. */
  account: Partial<AccountInfo>;
}

/** The food database stays on the device, so the ids are enough. */
const onlyIds = (name: string, value: unknown) =>
  name === 'foodItemSchemas' ? (value as { id: number }[]).map(({ id }) => ({ id })) : value;

/** Inside a write. A user of whom the server knows everything leaves nothing. */
export function keepUnsentWork(username: string, account: Partial<AccountInfo>): void {
  const work: Work = {
    entries: getTrackingDataToSync(),
    meals: localDatabase
      .objects('MealItem')
      .filtered('needsSync == true OR needsImageSync == true OR (isFavourite == true AND deleted == false)')
      .map(mapRealmMealItemToMealItem),
    own: Object.fromEntries(
      onlyHere
        .map((type) => [type, localDatabase.objects(type).map((record) => record.toJSON())] as const)
        .filter(([, { length }]) => length > 0),
    ),
    feedback: localDatabase
      .objects('Feedback')
      .filtered('isSent == false')
      .map((feedback) => feedback.toJSON()),
    account,
  };
  if (Object.values(work).some((part) => Object.keys(part).length > 0)) {
    const photos = [...work.meals, ...work.entries.flatMap(({ mealItems }) => mealItems)].flatMap(({ imagePath }) => imagePath ?? []);
    localDatabase.create('UnsentWork', { username, records: JSON.stringify(work, onlyIds), photos }, 'all');
  }
}

/** Inside a write. Answers with the changes of the account. */
export function restoreUnsentWork(records: string): Partial<AccountInfo> {
  const { entries = [], meals = [], own = {}, feedback = [], account = {} } = JSON.parse(records) as Partial<Work>;
  onlyHere.forEach((type) => own[type]?.forEach((record) => localDatabase.create(type, record, 'all')));
  feedback.forEach((record) => localDatabase.create('Feedback', record, 'all'));
  meals.forEach((meal) => localDatabase.create('MealItem', mapMealItemToRealmMealItem(meal), 'all'));
  entries.forEach((entry) => localDatabase.create('TrackingData', mapTrackingDataToRealmTrackingData(entry), 'all'));
  restoreCustomTags(entries.map(({ trackingType, tagsArray }) => ({ trackingType, tagKeys: tagsArray })));
  return account;
}
