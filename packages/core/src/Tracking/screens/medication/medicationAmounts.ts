import { trackingValueFromMedicationAmount } from '@kelvo/database';

/** Reads what the user typed as an amount, with a comma or a point, and gives it in thousandths as the journal stores it. */
export function trackingValueFromText(text: string): number {
  const [amount] = /^\s*\d*[.,]?\d*/.exec(text) ?? [''];
  return trackingValueFromMedicationAmount(Number.parseFloat(amount.replace(',', '.')));
}
