import { type Language } from './language';

type Cell = string | number | null | undefined;

/** The column separator that spreadsheets expect depends on the country: a German one reads a row with commas as a single column. */
const SEPARATORS: Record<Language, string> = { de: ';', en: ',' };

/** Spreadsheets treat a text that begins with one of these as a formula: a note such as "- no coffee" would become an error. */
const FORMULA = /^[=+\-@\t]/;

function cellText(value: Cell, separator: string): string {
  const text = typeof value === 'string' && FORMULA.test(value) ? `'${value}` : String(value ?? '');
  return /["\r\n]/.test(text) || text.includes(separator) ? `"${text.replaceAll('"', '""')}"` : text;
}

/** The rows as CSV for a spreadsheet in this language. */
export const csvOf = (rows: readonly (readonly Cell[])[], language: Language): string =>
  rows.map((row) => `${row.map((cell) => cellText(cell, SEPARATORS[language])).join(SEPARATORS[language])}\r\n`).join('');
