/*
 * Checks the date arithmetic behind the arrows and the period limits. Days are always given as
 * 04:00 in Berlin, and the cases sit around clock changes, month ends and the turn of the year,
 * where adding fixed numbers of hours or days goes wrong.
 */
import { followBerlinTime } from '../testing/berlinTime';
import { getNeighbouringDay, getPeriod, isNextButtonEnabled } from './periods';

followBerlinTime();

/** 04:00 in Berlin. */
const day = (text: string) => new Date(`${text}T04:00`);

test('the arrows lead to 04:00 of the neighbouring day, week or month, also around a clock change', () => {
  // Each row holds the overview, the selected day, the next and the previous one. A missing day is
  // cut to the end of the month: 31 January leads to 28 February, or to the 29th in 2028, and not
  // into March.
  const steps = [
    // The clock goes forward on 29 March 2026 and back on 25 October.
    ['daily', '2026-03-28', '2026-03-29', '2026-03-27'],
    ['daily', '2026-03-29', '2026-03-30', '2026-03-28'],
    ['daily', '2026-10-25', '2026-10-26', '2026-10-24'],
    ['daily', '2026-12-31', '2027-01-01', '2026-12-30'],
    ['weekly', '2026-03-25', '2026-04-01', '2026-03-18'],
    ['weekly', '2026-10-28', '2026-11-04', '2026-10-21'],
    ['monthly', '2026-03-15', '2026-04-15', '2026-02-15'],
    ['monthly', '2026-01-31', '2026-02-28', '2025-12-31'],
    ['monthly', '2026-03-31', '2026-04-30', '2026-02-28'],
    ['monthly', '2028-01-31', '2028-02-29', '2027-12-31'],
  ] as const;
  const found = steps.map(([overview, from]) => [1, -1].map((direction) => getNeighbouringDay(overview, day(from), direction as 1 | -1)));
  expect(found).toEqual(steps.map(([, , next, previous]) => [day(next), day(previous)]));
});

test('a week begins on Monday and a month on the first, each at 04:00', () => {
  // 29 March is a Sunday, so its week began six days earlier. The second date is the start of the
  // last day, not its end.
  expect(getPeriod('weekly', day('2026-03-29'))).toEqual([day('2026-03-23'), day('2026-03-29')]);
  expect(getPeriod('weekly', day('2026-10-19'))).toEqual([day('2026-10-19'), day('2026-10-25')]);
  expect(getPeriod('monthly', day('2028-02-29'))).toEqual([day('2028-02-01'), day('2028-02-29')]);
  expect(getPeriod('monthly', day('2026-12-31'))).toEqual([day('2026-12-01'), day('2026-12-31')]);
});

test('the next button is enabled until today is selected, also around a clock change', () => {
  const today = day('2026-03-29');
  // A selected day after today also disables the button, so testing for equality would not be
  // enough.
  expect(['2026-03-27', '2026-03-28', '2026-03-29', '2026-04-01'].map((selected) => isNextButtonEnabled(day(selected), today))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  // These two starts are 25 hours apart, while 28 and 29 March are only 23, so a limit of 24 hours
  // would not work.
  expect(isNextButtonEnabled(day('2026-10-24'), day('2026-10-25'))).toBe(true);
});
