import { CustomFoodItem } from '../food/CustomFoodItem';
import { createFoodItems } from '../food/foodDatabase';
import { localDatabase } from '../localDatabase';
import { emptyDatabase } from '../testing/emptyDatabase';
import { MealItem } from '../tracking/MealItem';
import { saveTrackingDataArrayToRealm } from '../tracking/saveTracking';
import { getTrackingDataToSync } from '../tracking/syncTracking';
import { TrackingData } from '../tracking/TrackingData';
import { takeOverJournal } from './journalOwner';
import { type PersonalRecords } from './personalRecords';

beforeEach(emptyDatabase);

const personal: PersonalRecords = { TrackingData: 'needsSync == true', MealItem: false, CustomFoodItem: false, Reminder: true };

const countOf = (type: 'FoodItemSchema' | 'Medication' | 'MedicationUnit' | 'UserSetting') => localDatabase.objects(type).length;

test('an entry comes back as it was, and what is the same for everybody stays', async () => {
  takeOverJournal('ada', personal);
  createFoodItems([{ id: 7, name: 'Reis', group: { id: 1 }, tags: [] }]);
  localDatabase.write(() => {
    localDatabase.create('MedicationUnit', { id: 1, name: 'ml', deleted: false });
    localDatabase.create('Medication', { id: 5, name: 'Tropfen', defaultUnit: { id: 1 }, deleted: false });
    localDatabase.create('UserSetting', { realmIdString: 's', language: 'en' });
  });
  const meal = Object.assign(new MealItem(), {
    name: 'Suppe',
    foodItemSchemas: [{ id: 7 }],
    customFoodItems: [new CustomFoodItem('k', 'Omas Brühe')],
    imagePath: 'photo',
    needsImageSync: true,
  });
  await saveTrackingDataArrayToRealm([
    Object.assign(new TrackingData('food'), { mealItems: [meal] }),
    Object.assign(new TrackingData('medications2'), { medication: { id: 5 }, medicationUnit: { id: 1 }, value: 2500 }),
    Object.assign(new TrackingData('bloating'), { tagsArray: ['vomiting', 'Sauna'], value: 75, deleted: true }),
  ]);
  const unsent = JSON.stringify(getTrackingDataToSync());
  expect(unsent).toContain('Omas Brühe');

  const reminder = { realmIdString: 'r', hour: 9, minute: 30, isActive: true, isDeleted: false };
  localDatabase.write(() => localDatabase.create('Reminder', reminder));

  takeOverJournal('ben', personal);
  expect(localDatabase.objects('Reminder').length).toBe(0);
  expect(getTrackingDataToSync()).toEqual([]);
  expect((['FoodItemSchema', 'Medication', 'MedicationUnit', 'UserSetting'] as const).map(countOf)).toEqual([1, 1, 1, 1]);
  takeOverJournal('ada', personal);
  expect(JSON.parse(JSON.stringify(getTrackingDataToSync()))).toEqual(JSON.parse(unsent));
  expect(localDatabase.objects('Reminder')[0]).toMatchObject(reminder);
});
