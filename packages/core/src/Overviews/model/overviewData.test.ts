/*
 * Checks the numbers that the charts receive for a week or a month, from stored entries to points
 * per day. Entries go into the local database, getDays supplies the days, and
 * getTrackingDataToDisplay or getDataToDisplay reads them back. A point carries the index of its
 * day, so in the week used by most tests Monday 4 May is 0 and Tuesday is 1. The cases cover
 * conversion, totals, gaps and the limits of days.
 */
import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';

import { type OverviewTrackingType } from '../overviewsTypes';
import { followBerlinTime } from '../testing/berlinTime';
import { getTrackingDataToDisplay } from './overviewData';
import { getDays } from './periods';
import { getDataToDisplay } from './symptomLevels';

followBerlinTime();
beforeEach(async () => {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
});

/**
 * Creates one entry per value, all at the same time. Null stands for an entry that was saved
 * without a value.
 */
const store = (trackingType: string, happened: string, ...values: (number | null)[]) =>
  localDatabase.write(() => {
    for (const value of values) {
      localDatabase.create('TrackingData', { ...new TrackingData(trackingType), value, timestamptracking: new Date(happened) });
    }
  });

const tuesday = '2026-05-05T12:00';
const weekOf = (day: string) => getDays('weekly', new Date(`${day}T04:00`));
const week = weekOf('2026-05-05');
const show = (type: OverviewTrackingType, days = week) => getTrackingDataToDisplay(type, days);

/** Tuesday's value of each line. */
const valuesOf = (type: OverviewTrackingType) => {
  const { lineData, lineData2 } = show(type);
  // Undefined means that the line has no point on Tuesday, which differs from a point with the
  // value 0.
  return [lineData, lineData2].map((line) => line.find(({ date }) => date === 1)?.value);
};

// Sleep adds up to 125 and is capped at 100. Workout averages 40 and 120. Mood is inverted first,
// so 0 and 50 become 100 and 50. For stool, 0, 57 and 100 give (0 + 99) / 2 = 49.5 on both lines,
// as the healthy 57 counts as 0 on each side. Water 30 is ignored, yet the day shows 0, because a
// simple bar chart has a point for every day. Stress without a value leaves a gap.
test.each<[OverviewTrackingType, string, (number | null)[], (number | undefined)[]]>([
  ['water', 'water', [100, 25], [7, undefined]],
  ['sleep', 'sleep', [75, 50], [100, undefined]],
  ['workout', 'workout', [0, 100], [80, undefined]],
  ['mood', 'mood', [0, 50], [75, undefined]],
  ['weight', 'weight', [70.2, 71.2], [70.7, undefined]],
  ['bowelMovements', 'stool', [0, 57, 100], [2, undefined]],
  ['bowelMovements', 'stool', [0], [0, undefined]],
  ['stool', 'stool', [0, 57, 100], [49.5, 49.5]],
  ['stool', 'stool', [0, 28], [0, 66]],
  ['stool', 'stool', [50], [0, 0]],
  ['heartburnAndRefluxOverview', 'heartburn', [50, 100], [75, undefined]],
  ['heartburnAndRefluxOverview', 'reflux', [null], [undefined, 0]],
  // Entries without a valid value are ignored. The other entries of the day still count.
  ['water', 'water', [25, 30, null], [2, undefined]],
  ['water', 'water', [30], [0, undefined]],
  ['mood', 'mood', [null, 25], [75, undefined]],
  ['stress', 'stress', [null], [undefined, undefined]],
])('chart "%s": the value of a day with the %s entries %j', (type, stored, values, expected) => {
  store(stored, tuesday, ...values);
  expect(valuesOf(type)).toEqual(expected);
});

test('returns the single entries of each day as bars, the newest first', () => {
  store('mood', '2026-05-05T08:00', 0);
  store('mood', '2026-05-05T20:00', 75);
  // The stored 100 becomes 0, which is a value and stays, while null is dropped.
  store('mood', '2026-05-07T20:00', 100, null);
  expect(show('mood').barData).toEqual([
    [
      { date: 1, value: 25 },
      { date: 1, value: 100 },
    ],
    [{ date: 3, value: 0 }],
  ]);
});

test('returns the entries themselves for a type without a scale', () => {
  store('notes', '2026-05-05T08:00', null);
  store('notes', '2026-05-05T09:00', null);
  store('notes', '2026-05-08T09:00', null);
  // Custom charts take entries whatever their value, so null does not matter here. Days without
  // entries are left out.
  expect(show('notes').dailyTrackingData.map(({ date, trackingDataArray }) => [date, trackingDataArray.length])).toEqual([
    [1, 2],
    [4, 1],
  ]);
});

test('every hour belongs to exactly one day, also when the clocks change; Monday before 04:00 belongs to the previous week', () => {
  for (const [monday, hoursOfSaturday] of [
    ['2026-03-23', 23],
    ['2026-10-19', 25],
  ] as const) {
    // Starting at 03:30 puts the entries half an hour away from each 04:00 limit. The first one
    // still belongs to the previous week.
    const start = new Date(`${monday}T03:30`).getTime();
    // The week has 6 * 24 + hoursOfSaturday hours. The loop stores two entries more, one before
    // the week and one after it, and neither may be counted.
    for (let hour = 0; hour <= 6 * 24 + hoursOfSaturday + 1; hour += 1) {
      // Steps are real hours written in UTC, so the local hour that is repeated in October gets
      // two separate entries.
      store('stool', new Date(start + hour * 3600_000).toISOString(), 57);
    }
    const counts = show('bowelMovements', weekOf(monday)).lineData.map(({ value }) => value);
    // The clocks change on Sunday before 04:00, which is still Saturday's journal day. Hence
    // Saturday has 23 or 25 entries.
    expect(counts).toEqual([24, 24, 24, 24, 24, hoursOfSaturday, 24]);
  }
});

test('a month has as many days as in the calendar', () => {
  const february = getDays('monthly', new Date(2028, 1, 15, 4));
  store('sleep', '2028-02-03T12:00', 50);
  // 02:00 on 1 March still belongs to 29 February, index 28. The entry at 04:00 is already outside
  // the month.
  store('sleep', '2028-03-01T02:00', 75);
  store('sleep', '2028-03-01T04:00', 100);
  // No water is stored, but its bar chart gets a 0 for each day, so the length shows the number of
  // days.
  expect(show('water', february).lineData).toHaveLength(29);
  expect(show('sleep', february).lineData).toEqual([
    { date: 2, value: 50 },
    { date: 28, value: 75 },
  ]);
});

test('returns the symptom level of each day, and omits days without a valid score', () => {
  store('water', '2026-05-04T12:00', 100);
  store('pain', '2026-05-05T12:00', 100);
  store('mood', '2026-05-06T12:00', 60);
  store('stool', '2026-05-07T12:00', 57);
  // A pain of 100 gives level 3, and a healthy stool gives level 0, which is a score and not a
  // gap. Water alone and a mood of 60 give none.
  expect(getDataToDisplay(week)).toEqual([
    { date: 1, value: 3 },
    { date: 3, value: 0 },
  ]);
});
