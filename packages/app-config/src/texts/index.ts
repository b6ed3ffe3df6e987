/** Replaces "%s1", "%s2", … with the first, second, … value. */
export const parameterizedString = (template: string | null | undefined, ...values: (string | number)[]): string =>
  (template ?? '').replace(/%s(\d+)/g, (_, position: string) => String(values[Number(position) - 1] ?? ''));

export const toTitleCase = (text: string): string =>
  text
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');

/** Changes only the first letter. */
export const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** The message of a thrown value, for testers and reports. */
export const errorText = (error: unknown): string => (error instanceof Error ? error.message : String(error));
