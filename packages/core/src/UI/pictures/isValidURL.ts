const label = '[a-z\\d]+(?:-+[a-z\\d]+)*';
const host = `(?:(?:${label}\\.)+[a-z]{2,}|\\d{1,3}(?:\\.\\d{1,3}){3})`;
const path = '(?:/[a-z\\d%_.,~+-]*)*';
const query = '(?:\\?[a-z\\d;&%_.~+=-]*)?';
const fragment = '(?:#[a-z\\d_-]*)?';

/** No two neighbouring parts can match the same letters, so the time grows with the text's length and no faster. */
const webAddress = new RegExp(`^https?://${host}(?::\\d+)?${path}${query}${fragment}$`, 'i');

export const isValidURL = (text: string): boolean => webAddress.test(text);
