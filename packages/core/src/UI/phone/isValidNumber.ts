import { parsePhoneNumberFromString } from 'libphonenumber-js/mobile';

import { callingCodeOf } from './countries';

/**
 * Whether a mobile number can exist in the country. Blanks and one leading zero may be typed: they are taken out before the number is
 * sent behind the calling code. A second zero, or a "+", would bring another calling code, and "1 201 …" or "8 912 …" a number too long.
 */
export function isValidNumber(country: string, national: string): boolean {
  const digits = national.replaceAll(/\s/g, '').replace(/^0/, '');
  const sent = `+${callingCodeOf(country)}${digits}`;
  const parsed = /^[1-9]\d+$/.test(digits) ? parsePhoneNumberFromString(sent) : undefined;
  return parsed?.number === sent && parsed.isValid();
}
