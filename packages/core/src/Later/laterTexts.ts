/** One line for each page that is still to come: German, English. */
export const laterTexts: Record<string, readonly [string, string] | undefined> = {};
