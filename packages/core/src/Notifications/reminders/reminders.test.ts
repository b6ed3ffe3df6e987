import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { setClock } from '@kelvo/platform/clock';

import { getAllReminders, getNonDeletedActiveReminders, Reminder } from './Reminder';

const at = (time: string) => new Date(time);
const EVERY_DAY = 127;

function timesOf(fields: Partial<Reminder>, present: string, lastTracking?: string): string[] {
  setClock(() => at(present).getTime());
  const reminder = Object.assign(new Reminder(), { hour: 9, minute: 0, activeOnWeekdays: EVERY_DAY }, fields);
  const times = reminder.nextTimesActive(lastTracking ? at(lastTracking) : undefined);
  return times.map((date) => `${date.toDateString()} ${date.toTimeString().slice(0, 8)}`);
}

afterAll(() => setClock(null));

test('returns the next three times, on the full minute', () => {
  expect(timesOf({}, '2026-06-01T08:59:30')).toEqual(['Mon Jun 01 2026 09:00:00', 'Tue Jun 02 2026 09:00:00', 'Wed Jun 03 2026 09:00:00']);
  expect(timesOf({}, '2026-06-01T09:00:10')[0]).toBe('Tue Jun 02 2026 09:00:00');
  expect(timesOf({ activeOnWeekdays: 0 }, '2026-06-01T08:00:00')).toEqual([]);
  expect(timesOf({ activeOnWeekdays: 64 }, '2026-06-01T10:00:00').map((time) => time.slice(0, 10))).toEqual([
    'Sun Jun 07',
    'Sun Jun 14',
    'Sun Jun 21',
  ]);
});

test.each([0, 23])('uses the weekdays of the local time zone, also at half past %i', (hour) => {
  expect(timesOf({ activeOnWeekdays: 1, hour, minute: 30 }, '2026-06-05T10:00:00')[0]?.slice(0, 10)).toBe('Mon Jun 08');
});

test('keeps the local time of day when summer time ends', () => {
  expect(timesOf({}, '2026-10-24T10:00:00').map((time) => time.slice(-8))).toEqual(['09:00:00', '09:00:00', '09:00:00']);
});

test.each([
  ['an hour before', '2026-06-01T09:30:00', 10, '2026-06-01T09:00:00', 'Tue Jun 02'],
  ['more than two hours before', '2026-06-01T09:30:00', 10, '2026-06-01T07:30:00', 'Mon Jun 01'],
  ['on the evening before', '2026-06-01T23:30:00', 0, '2026-06-01T23:00:00', 'Wed Jun 03'],
])('skips a smart reminder only within two hours after an entry (made %s)', (_when, present, hour, lastTracking, first) => {
  expect(timesOf({ hour, isSmartReminder: true }, present, lastTracking)[0]?.slice(0, 10)).toBe(first);
});

test('creates the default reminders once, switched off, and never restores a deleted one', async () => {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
  Reminder.createDefaultReminders();
  const [breakfast] = getAllReminders();
  localDatabase.write(() => localDatabase.create('Reminder', { ...breakfast, isDeleted: true }, 'all'));
  Reminder.createDefaultReminders();
  expect(getAllReminders().map(({ hour, isDeleted }) => [hour, isDeleted])).toEqual([
    [10, true],
    [14, false],
    [21, false],
  ]);
  expect(getNonDeletedActiveReminders()).toEqual([]);
});
