type Cell = string | number | null | undefined;

export interface CsvStyle {
  separator: string;
  /** Spreadsheets take a text for a formula that begins like one: a note such as "- no coffee" would be an error there. */
  isForReading?: boolean;
}

const FORMULA = /^[=+\-@\t]/;

function cellText(value: Cell, { separator, isForReading }: CsvStyle): string {
  const text = typeof value === 'string' && isForReading && FORMULA.test(value) ? `'${value}` : String(value ?? '');
  return /["\r\n]/.test(text) || text.includes(separator) ? `"${text.replaceAll('"', '""')}"` : text;
}

export const csvOf = (rows: readonly (readonly Cell[])[], style: CsvStyle = { separator: ',' }): string =>
  rows.map((row) => `${row.map((cell) => cellText(cell, style)).join(style.separator)}\r\n`).join('');
