const label = '[a-z\\d]+(?:-+[a-z\\d]+)*';
const host = `(?:(?:${label}\\.)+[a-z]{2,}|\\d{1,3}(?:\\.\\d{1,3}){3})`;
const path = '(?:/[a-z\\d%_.,~+-]*)*';
const query = '(?:\\?[a-z\\d;&%_.~+=-]*)?';
const fragment = '(?:#[a-z\\d_-]*)?';

/** Neighbouring parts never match the same characters. This avoids catastrophic backtracking: the time grows linearly with the text. */
const webAddress = new RegExp(`^https?://${host}(?::\\d+)?${path}${query}${fragment}$`, 'i');

export const isValidURL = (text: string): boolean => webAddress.test(text);
