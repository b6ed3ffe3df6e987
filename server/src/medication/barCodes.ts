/** The pharmacy numbers of our medications begin with 8. No real number does, so no real pack can be mistaken for one of them. */
const FIRST = 8_000_000;

const weighted = (digits: string, weight: (index: number) => number) =>
  digits.split('').reduce((sum, digit, index) => sum + Number(digit) * weight(index), 0);

/** The German pharmacy number: seven digits and a check digit. */
export function pharmacyNumber(id: number): string {
  const checked = (digits: string) => weighted(digits, (index) => index + 1) % 11;
  const plain = String(FIRST + id);
  // Numbers whose check digit would be 10 are never assigned.
  const digits = checked(plain) === 10 ? String(FIRST + id + 500_000) : plain;
  return digits + checked(digits);
}

/** The EAN that is printed on the pack beside the given pharmacy number. */
export function eanOf(number: string): string {
  const digits = `4150${number}`;
  return digits + ((10 - (weighted(digits, (index) => (index % 2 ? 3 : 1)) % 10)) % 10);
}
