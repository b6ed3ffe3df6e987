const digits = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';

/** Checks the text first, because the view that renders the previews crashes the page on an invalid blurhash. */
export function isBlurhash(text?: string | null): text is string {
  const components = digits.indexOf(text?.[0] ?? ' ');
  const size = ((components % 9) + 1) * (Math.floor(components / 9) + 1);
  return components >= 0 && text?.length === 4 + 2 * size && [...text].every((digit) => digits.includes(digit));
}
