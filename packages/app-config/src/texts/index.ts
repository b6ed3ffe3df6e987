/** Puts the n-th value in the place of each "%sn". */
export const parameterizedString = (template: string | null | undefined, ...values: (string | number)[]): string =>
  (template ?? '').replace(/%s(\d+)/g, (_, position: string) => String(values[Number(position) - 1] ?? ''));

export const toTitleCase = (text: string): string =>
  text
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');

/** What follows the first letter stays as it is. */
export const withCapital = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** What was thrown, in words for testers and reports. */
export const errorText = (error: unknown): string => (error instanceof Error ? error.message : String(error));
