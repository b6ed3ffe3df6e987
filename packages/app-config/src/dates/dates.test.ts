import { dateDifference, formatDate } from '.';

test('formats a date in local time, and returns a signed difference', () => {
  expect(formatDate(new Date(2026, 2, 8, 0, 5))).toBe('2026-03-08');
  expect(dateDifference('2026-03-08T10:00:00Z', new Date('2026-03-08T10:00:01Z'))).toBe(-1000);
});
