/**
 * "+49 (0)151/2345678" without what people put between the digits, and without the country, which is chosen beside it. Letters stay:
 * who typed one for a digit must not get a code sent to another number.
 */
export const nationalNumber = (callingCode: string, typed: string): string =>
  typed.replaceAll(/[\s()/.\p{Dash}\p{Format}]/gu, '').replace(new RegExp(`^(\\+|00)${callingCode}`), '');

/** The international form, in which a number is sent and shown. */
export const formatPhoneNumber = (callingCode: string, national: string): string => `+${callingCode}${national.replace(/^0/, '')}`;
