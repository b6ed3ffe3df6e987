const digits = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** The view that draws the previews breaks the page over a text that is none. */
export function isBlurhash(text?: string | null): text is string {
  const components = digits.indexOf(text?.[0] ?? ' ');
  const size = ((components % 9) + 1) * (Math.floor(components / 9) + 1);
  return components >= 0 && text?.length === 4 + 2 * size && [...text].every((digit) => digits.includes(digit));
}
