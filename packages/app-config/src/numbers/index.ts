/**
 * Parses a number that the user has typed. The decimal separator is a comma or a point. If the text contains both, the last one is the
 * decimal separator, and the others separate thousands. Text after the number is ignored. Returns NaN if the text doesn't start with a
 * number.
 */
export function parseNumber(text: string): number {
  const [typed = ''] = /^\s*[\d.,]*\d/.exec(text) ?? [];
  return Number.parseFloat(
    typed.lastIndexOf(',') > typed.lastIndexOf('.') ? typed.replaceAll('.', '').replace(',', '.') : typed.replaceAll(',', ''),
  );
}
