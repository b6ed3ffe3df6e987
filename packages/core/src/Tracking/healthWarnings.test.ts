import { getTrackingTypeEnumValues, localDatabase, type TrackingData } from '@kelvo/database';

import { saveTrackingDataSuccessActionCreator } from '.';
import { controlTimers, emptyDatabase, entry, startJournal } from './testing/journal';

controlTimers();
beforeEach(emptyDatabase);

const at = (day: number, hours: number, minutes = 0) => new Date(2026, 2, day, hours, minutes);
const stool = (timestamptracking: Date, values: Partial<TrackingData> = {}) => entry('stool', { value: 100, timestamptracking, ...values });
const tagged = (type: string, day: number, tag = 'vomiting') =>
  entry(type, { value: 0, timestamptracking: at(day, 12), tagsArray: [tag], tags: tag });
const bloating = (day: number, tag?: string) => tagged('bloating', day, tag);

function warningsAfter(saved: TrackingData[], stored: TrackingData[] = []) {
  localDatabase.write(() => stored.forEach((record) => localDatabase.create('TrackingData', { ...record })));
  const journal = startJournal({});
  journal.dispatch(saveTrackingDataSuccessActionCreator(saved));
  const queue = journal.state().trackingWarningQueue.clone();
  const warnings: string[] = [];
  for (let next = queue.peek(); next; next = queue.dequeue().peek()) {
    warnings.push(next.value);
  }
  return warnings;
}

test.each([
  ['yesterday at 23:30', at(9, 23, 30), {}, ['LIQUID_STOOL']],
  ['on the same calendar day at 02:00', at(10, 2), {}, []],
  ['tomorrow at 01:00', at(11, 1), {}, ['LIQUID_STOOL']],
  ['two days ago', at(8, 12), {}, []],
  ['yesterday, but deleted', at(9, 12), { deleted: true }, []],
  ['yesterday, but only mushy', at(9, 12), { value: 85 }, []],
])('liquid stool today at 10:00 and %s', (_when, time, values, warnings) => {
  expect(warningsAfter([stool(at(10, 10))], [stool(time, values)])).toEqual(warnings);
});

test.each([
  ['the two days before', [bloating(8), bloating(9)], ['VOMITING']],
  ['the two days after', [bloating(11), bloating(12)], ['VOMITING']],
  ['the days around', [bloating(9), bloating(11)], []],
  ['the two days before, as fullness', [tagged('fullness', 8), tagged('fullness', 9)], ['VOMITING']],
  ['two days, of which one began without', [bloating(8), bloating(9, 'gassy'), bloating(9)], []],
])('vomiting today and on %s', (_when, stored, warnings) => {
  expect(warningsAfter([bloating(10)], stored)).toEqual(warnings);
  expect(warningsAfter([bloating(10, 'gassy'), tagged('fullness', 10)])).toEqual(warnings);
});

test('only the last answer about a pain of the belly or the gullet warns', () => {
  const warns = (type: string, value: number) => warningsAfter([entry(type, { value })]).includes('EXTREME_PAIN');
  expect(getTrackingTypeEnumValues().filter((type) => warns(type, 100))).toEqual(['pain', 'heartburn', 'reflux', 'stomachPain']);
  expect(getTrackingTypeEnumValues().filter((type) => warns(type, 75))).toEqual([]);
});

test('one save can give several warnings, and deleted or harmless entries give none', () => {
  const blood = { value: 57, tagsArray: ['blood'] };
  const now = at(10, 10);
  const [pain, reflux, headache] = ['pain', 'reflux', 'headache'].map((type) => entry(type, { value: 100 }));
  expect(warningsAfter([pain, reflux, stool(now, blood)] as TrackingData[])).toEqual(['BLOOD_IN_STOOL', 'EXTREME_PAIN']);
  expect(warningsAfter([headache, stool(now, { ...blood, deleted: true })] as TrackingData[])).toEqual([]);
});
