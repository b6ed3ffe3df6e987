import { type Language } from './language';

type Cell = string | number | null | undefined;

/** Spreadsheets part columns differently from country to country: a German one finds a single column where commas stand. */
const SEPARATORS: Record<Language, string> = { de: ';', en: ',' };

/** Spreadsheets take a text for a formula that begins like one: a note such as "- no coffee" would be an error there. */
const FORMULA = /^[=+\-@\t]/;

function cellText(value: Cell, separator: string): string {
  const text = typeof value === 'string' && FORMULA.test(value) ? `'${value}` : String(value ?? '');
  return /["\r\n]/.test(text) || text.includes(separator) ? `"${text.replaceAll('"', '""')}"` : text;
}

/** A table that a reader of this language opens in his spreadsheet. */
export const csvOf = (rows: readonly (readonly Cell[])[], language: Language): string =>
  rows.map((row) => `${row.map((cell) => cellText(cell, SEPARATORS[language])).join(SEPARATORS[language])}\r\n`).join('');
