/*
 * Checks the query for one journal day and the counting of ingredients. The first test writes
 * entries to the database and reads them back through the query; the second passes plain objects
 * and needs no stored data.
 */
import { CustomFoodItem, localDatabase, MealItem } from '@kelvo/database';

import { emptyDatabase, entry } from '../testing/journal';
import { foodItemsOccurrencesArrayFrom, trackingDataFromDate } from './trackingQueries';

beforeEach(emptyDatabase);

test('returns the entries of a journal day, from 04:00 to 04:00, newest first and without deleted ones', () => {
  // Months count from 0, so these are days in March. The times sit on both sides of each limit:
  // 04:00 itself opens the day, and 04:00 on the next date is already outside it.
  const times: [string, Date][] = [
    ['the day before', new Date(2026, 2, 10, 3, 59, 30)],
    ['morning', new Date(2026, 2, 10, 4)],
    ['night', new Date(2026, 2, 11, 3, 59, 59, 999)],
    ['the day after', new Date(2026, 2, 11, 4)],
  ];
  localDatabase.write(() => {
    for (const [text, timestamptracking] of times) {
      localDatabase.create('TrackingData', { ...entry('notes', { text, timestamptracking }) });
    }
    localDatabase.create('TrackingData', { ...entry('notes', { deleted: true, timestamptracking: new Date(2026, 2, 10, 12) }) });
    localDatabase.create('TrackingData', { ...entry('mood', { text: 'noon', timestamptracking: new Date(2026, 2, 10, 12) }) });
  });
  // At 02:00 on the 11th, the journal day that began on the 10th at 04:00 is still running.
  const selected = new Date(2026, 2, 11, 2);
  expect(trackingDataFromDate(selected).map(({ text }) => text)).toEqual(['night', 'noon', 'morning']);
  expect(trackingDataFromDate(selected, 'notes').map(({ text }) => text)).toEqual(['night', 'morning']);
  // The query must work out its limits without changing the caller's date.
  expect(selected).toEqual(new Date(2026, 2, 11, 2));
});

test('counts how often each ingredient was eaten, the most frequent first', () => {
  const meal = (...names: string[]) => ({
    mealItems: [Object.assign(new MealItem(), { customFoodItems: names.map((name) => new CustomFoodItem(name, name)) })],
  });
  // The two apples are separate objects, so they must be counted by their key. Bread and egg tie
  // at 1 and keep the order in which they first appeared, because the sort is stable.
  const counted = foodItemsOccurrencesArrayFrom([meal('bread', 'apple'), { mealItems: [] }, meal('egg', 'apple')]);
  expect(counted.map(({ foodItem, occurrence }) => [foodItem.name, occurrence])).toEqual([
    ['apple', 2],
    ['bread', 1],
    ['egg', 1],
  ]);
});
