import { nationalNumber } from './formatPhoneNumber';

test.each([
  ['0151/23456789', '015123456789'],
  ['(0151) 234–567‑89', '015123456789'],
  ['+49 151 23456789', '15123456789'],
  ['0049 (0)151 23456789', '015123456789'],
  ['\u202D+49 151 23456789\u202C', '15123456789'], // with the invisible characters that a phone copies from its contacts
  ['0151 234567O9', '0151234567O9'],
  ['+43 664 1234567', '+436641234567'],
])('converts "%s" to "%s", and keeps letters and other country codes', (typed, national) => {
  expect(nationalNumber('49', typed)).toBe(national);
});
