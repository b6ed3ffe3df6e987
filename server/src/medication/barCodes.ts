/** The first digit 8 has never been given out, so no pack from a real pharmacy is taken for one of these. */
const FIRST = 8_000_000;

const weighted = (digits: string, weight: (index: number) => number) =>
  digits.split('').reduce((sum, digit, index) => sum + Number(digit) * weight(index), 0);

/** The German pharmacy number: seven digits and a check digit. */
export function pharmacyNumber(id: number): string {
  const checked = (digits: string) => weighted(digits, (index) => index + 1) % 11;
  const plain = String(FIRST + id);
  // A number whose check would be 10 is never given out.
  const digits = checked(plain) === 10 ? String(FIRST + id + 500_000) : plain;
  return digits + checked(digits);
}

/** The EAN that pharmacies print beside it. */
export function eanOf(number: string): string {
  const digits = `4150${number}`;
  return digits + ((10 - (weighted(digits, (index) => (index % 2 ? 3 : 1)) % 10)) % 10);
}
