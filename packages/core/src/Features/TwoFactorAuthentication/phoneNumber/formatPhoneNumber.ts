/**
 * Removes separators and the country code from a number such as "+49 (0)151/2345678". The country is selected in another field. Letters are
 * kept: if a mistyped letter were removed, the code would be sent to another number.
 */
export const nationalNumber = (callingCode: string, typed: string): string =>
  typed.replaceAll(/[\s()/.\p{Dash}\p{Format}]/gu, '').replace(new RegExp(`^(\\+|00)${callingCode}`), '');

/** The international form, in which a number is sent and shown. */
export const formatPhoneNumber = (callingCode: string, national: string): string => `+${callingCode}${national.replace(/^0/, '')}`;
