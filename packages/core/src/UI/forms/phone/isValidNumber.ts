import { callingCodeOf } from './countries';

/** National numbers without the leading zero, for the countries that most of our users live in. */
const patterns: Record<string, RegExp> = {
  DE: /^(1[5-7]\d{8,9}|[2-9]\d{5,10})$/,
  AT: /^(6\d{7,11}|[1-57-9]\d{3,11})$/,
  CH: /^[2-9]\d{8}$/,
  LI: /^\d{7}$/,
  LU: /^\d{5,11}$/,
  BE: /^[1-9]\d{7,8}$/,
  NL: /^[1-9]\d{8}$/,
  FR: /^[1-9]\d{8}$/,
  IT: /^3\d{8,9}$/,
  ES: /^[5-9]\d{8}$/,
  PT: /^[29]\d{8}$/,
  PL: /^[1-9]\d{8}$/,
  CZ: /^[2-9]\d{8}$/,
  DK: /^[2-9]\d{7}$/,
  GB: /^[1-9]\d{8,9}$/,
  IE: /^[1-9]\d{6,8}$/,
  US: /^[2-9]\d{2}[2-9]\d{6}$/,
  CA: /^[2-9]\d{2}[2-9]\d{6}$/,
};

/** The longest number that any network takes, calling code included. */
const LONGEST = 15;

/** Whether a number can exist in the country. Blanks and one leading zero may be typed: they are taken out before it is sent. */
export function isValidNumber(country: string, national: string): boolean {
  const digits = national.replaceAll(/\s/g, '').replace(/^0/, '');
  const pattern = patterns[country];
  if (pattern) {
    return pattern.test(digits);
  }
  return /^\d{5,}$/.test(digits) && callingCodeOf(country).length + digits.length <= LONGEST;
}
