import { parsePhoneNumberFromString } from 'libphonenumber-js/mobile';

import { callingCodeOf } from './countries';

/**
 * Whether a mobile number can exist in the country. Spaces and one leading zero are allowed, because the app removes them before it adds
 * the calling code. A typed calling code ("+49 …", "0049 …") or prefix (the "1" in "1 201 …") is invalid, because it is not removed.
 */
export function isValidNumber(country: string, national: string): boolean {
  const digits = national.replaceAll(/\s/g, '').replace(/^0/, '');
  const sent = `+${callingCodeOf(country)}${digits}`;
  const parsed = /^[1-9]\d+$/.test(digits) ? parsePhoneNumberFromString(sent) : undefined;
  return parsed?.number === sent && parsed.isValid();
}
