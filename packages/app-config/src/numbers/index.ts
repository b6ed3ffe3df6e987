/**
 * Reads a number that somebody typed. The decimal mark is a comma or a point; when there are both, it is the last one, and the
 * others stand between thousands. What follows the number is left out; without one the answer is NaN.
 */
export function numberFromText(text: string): number {
  const [typed = ''] = /^\s*[\d.,]*\d/.exec(text) ?? [];
  return Number.parseFloat(
    typed.lastIndexOf(',') > typed.lastIndexOf('.') ? typed.replaceAll('.', '').replace(',', '.') : typed.replaceAll(',', ''),
  );
}
