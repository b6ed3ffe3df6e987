/*
 * Checks which health warnings a save leaves for the user, with entries written to a local
 * database that is emptied before each test. The helpers build entries, send them through the
 * tracking reducer into an edit and save it; `readWarnings` then confirms and returns whatever is
 * waiting. Because reading also confirms, a second call within a test returns only what was added
 * since. The later tests cover repeated, corrected and withdrawn saves, both by the user and
 * automatic.
 */
import { getTrackingTypeEnumValues, localDatabase, type TrackingData } from '@kelvo/database';

import { confirmWarning, initTrackingActionCreator, nextWarning, tracking } from '.';
import { autosaveEdit, saveEdit } from './model/saveEdit';
import { emptyDatabase, entry } from './testing/journal';

beforeEach(emptyDatabase);
afterEach(() => jest.restoreAllMocks());

/**
 * Months count from 0, so these are days in March, in local time.
 */
const at = (day: number, hours: number, minutes = 0) => new Date(2026, 2, day, hours, minutes);
const stool = (timestamptracking: Date, values: Partial<TrackingData> = {}) => entry('stool', { value: 100, timestamptracking, ...values });
/**
 * The value 0 makes sure that the tag alone can cause a warning.
 */
const tagged = (type: string, day: number, tag = 'vomiting') =>
  entry(type, { value: 0, timestamptracking: at(day, 12), tagsArray: [tag], tags: tag });
const bloating = (day: number, tag?: string) => tagged('bloating', day, tag);
const bloodyStool = () => stool(at(10, 10), { value: 57, tagsArray: ['blood'] });

const editOf = (...entries: TrackingData[]) => tracking(undefined, initTrackingActionCreator(entries, false, undefined));
const save = (...entries: TrackingData[]) => saveEdit(editOf(...entries), true);

/** The warnings that the user gets to read, one after the other. They confirm each. */
function readWarnings(): string[] {
  // The recursion ends only because a confirmed warning is no longer returned as the next one.
  const warning = nextWarning(localDatabase.objects('TrackingWarning').slice());
  if (!warning) {
    return [];
  }
  confirmWarning(warning);
  return [warning, ...readWarnings()];
}

async function warningsAfter(saved: TrackingData[], stored: TrackingData[] = []) {
  // Written directly instead of through `saveEdit`, so that these entries don't trigger warnings
  // themselves.
  localDatabase.write(() => stored.forEach((record) => localDatabase.create('TrackingData', { ...record })));
  await save(...saved);
  return readWarnings();
}

// The calendar day decides, not the distance in time: 23:30 yesterday is 10.5 hours before the
// saved entry and counts, while 02:00 today is only 8 hours before it and doesn't.
test.each([
  ['yesterday at 23:30', at(9, 23, 30), {}, ['LIQUID_STOOL']],
  ['on the same calendar day at 02:00', at(10, 2), {}, []],
  ['tomorrow at 01:00', at(11, 1), {}, ['LIQUID_STOOL']],
  ['two days ago', at(8, 12), {}, []],
  ['yesterday, but deleted', at(9, 12), { deleted: true }, []],
  ['yesterday, but only mushy', at(9, 12), { value: 85 }, []],
])('warns of liquid stool only on two calendar days in a row: today at 10:00 and %s', async (_when, time, values, warnings) => {
  expect(await warningsAfter([stool(at(10, 10))], [stool(time, values)])).toEqual(warnings);
});

// The saved day may be the first, the middle or the last of the three. In the last case, day 9 has
// no vomiting, which leaves only the pairs 7 and 8, and 10 and 11.
test.each([
  ['the two days before', [bloating(8), bloating(9)], ['VOMITING']],
  ['the two days after', [bloating(11), bloating(12)], ['VOMITING']],
  ['the days before and after', [bloating(9), bloating(11)], ['VOMITING']],
  ['the two days before, as fullness', [tagged('fullness', 8), tagged('fullness', 9)], ['VOMITING']],
  ['the two days before, one of which also has an entry without vomiting', [bloating(8), bloating(9, 'gassy'), bloating(9)], ['VOMITING']],
  ['the day before, twice', [bloating(9), tagged('fullness', 9)], []],
  ['three other days, but not the day before', [bloating(7), bloating(8), bloating(9, 'gassy'), bloating(11)], []],
])('warns of vomiting only on three calendar days in a row: today and on %s', async (_when, stored, warnings) => {
  expect(await warningsAfter([bloating(10)], stored)).toEqual(warnings);
  // Repeats the check on top of the first save's records: an entry without vomiting on the same
  // day must not hide the one with it, whatever its type.
  expect(await warningsAfter([bloating(10, 'gassy'), tagged('fullness', 10)])).toEqual(warnings);
});

test('an entry that moves to the next day does not count for both days, but counts with entries around its new day', async () => {
  const moving = stool(at(8, 12));
  await save(moving);
  // Day 8 must no longer count here: if the old date were still considered, days 8 and 9 would
  // give a warning.
  expect(await warningsAfter([Object.assign(moving, { timestamptracking: at(9, 12) })])).toEqual([]);
  expect(await warningsAfter([Object.assign(moving, { timestamptracking: at(10, 12) })], [stool(at(11, 12))])).toEqual(['LIQUID_STOOL']);
});

test('warns of extreme pain only for the highest answer about abdominal pain, stomach pain, heartburn or reflux', async () => {
  const warning: string[] = [];
  // Goes through every type, so that a new one can't start to warn unnoticed. The warnings are
  // read after each save, so each result belongs to the entry just saved.
  for (const type of getTrackingTypeEnumValues()) {
    for (const value of [75, 100]) {
      if ((await warningsAfter([entry(type, { value })])).includes('EXTREME_PAIN')) {
        warning.push(`${type} ${value}`);
      }
    }
  }
  // In the order in which `getTrackingTypeEnumValues` lists the types.
  expect(warning).toEqual(['pain 100', 'heartburn 100', 'reflux 100', 'stomachPain 100']);
});

test('one save can trigger several warnings, and deleted or harmless entries trigger none', async () => {
  const [pain, reflux, headache] = ['pain', 'reflux', 'headache'].map((type) => entry(type, { value: 100 }));
  const blood = bloodyStool();
  // Pain and reflux both qualify, but the user reads the warning about extreme pain once.
  expect(await warningsAfter([pain, reflux, blood] as TrackingData[])).toEqual(['BLOOD_IN_STOOL', 'EXTREME_PAIN']);
  expect(await warningsAfter([headache, Object.assign(blood, { deleted: true })] as TrackingData[])).toEqual([]);
});

// The async wrapper turns an error thrown by `autosaveEdit` into a rejected promise, so that both
// variants can be handled with `catch`.
describe.each([
  ['the user saves', save],
  ['the app saves automatically', async (...entries: TrackingData[]) => void autosaveEdit(editOf(...entries))],
])('when %s', (_who, store) => {
  test('stores all warnings in the same write as the entries, because the app may end after any write', async () => {
    // Prepares the days before, so that the next save completes the conditions for liquid stool
    // and vomiting. None of these entries triggers a warning yet.
    await save(bloating(8), bloating(9), stool(at(9, 12)));
    const write = localDatabase.write;
    const ends = () => {
      throw new Error('The app was ended');
    };
    // The first write works as usual and any later one throws. A warning stored in a second write
    // would therefore be missing below.
    jest.spyOn(localDatabase, 'write').mockImplementationOnce(write).mockImplementation(ends);
    await store(stool(at(10, 12), { tagsArray: ['blood'] }), entry('pain', { value: 100 }), bloating(10)).catch(() => undefined);
    // Needed before `readWarnings`, since confirming a warning must be able to write again.
    jest.restoreAllMocks();
    // Three entries from the preparation and three from the interrupted save.
    expect(localDatabase.objects('TrackingData')).toHaveLength(6);
    expect(readWarnings()).toEqual(['BLOOD_IN_STOOL', 'LIQUID_STOOL', 'EXTREME_PAIN', 'VOMITING']);
  });

  test('an entry that is stored again keeps its unconfirmed warning, and after the confirmation triggers only new warnings', async () => {
    const [blood, pain] = [bloodyStool(), entry('pain', { value: 75 })];
    await store(blood, pain);
    // Storing the same entries again must neither drop the waiting warning nor add a second one.
    await store(blood, pain);
    expect(readWarnings()).toEqual(['BLOOD_IN_STOOL']);
    await store(blood, Object.assign(pain, { value: 100 }));
    expect(readWarnings()).toEqual(['EXTREME_PAIN']);
    // A different entry with the same finding warns again, although the earlier warning was
    // confirmed.
    await store(bloodyStool());
    expect(readWarnings()).toEqual(['BLOOD_IN_STOOL']);
  });
});

test.each([
  ['deleted', { deleted: true }],
  ['corrected', { tagsArray: [] }],
])('removes the unconfirmed warning of an entry that is %s', async (_how, change) => {
  const blood = bloodyStool();
  await save(blood, entry('pain', { value: 100 }));
  // Only the warning of the changed entry goes; the one about pain comes from another entry and
  // stays.
  expect(await warningsAfter([Object.assign(blood, change)])).toEqual(['EXTREME_PAIN']);
});

test('restores the previous warnings when the user returns to the editor, and adds the new one when they save', async () => {
  const [blood, pain] = [bloodyStool(), entry('pain', { value: 100 })];
  await save(pain);
  const takeBack = autosaveEdit(editOf(blood, Object.assign(pain, { value: 50 })));
  // Undoes the automatic save, which had lowered the pain to 50 and added the entry with blood.
  takeBack();
  expect(readWarnings()).toEqual(['EXTREME_PAIN']);
  // The warning about pain was confirmed by the read above, so only the new one is left.
  expect(await warningsAfter([blood])).toEqual(['BLOOD_IN_STOOL']);
});
