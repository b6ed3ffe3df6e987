/** The international form, in which a number is sent and shown. */
export const formatPhoneNumber = (callingCode: string, national: string): string =>
  `+${callingCode}${national.replace(/^0/, '')}`.replaceAll(' ', '');
