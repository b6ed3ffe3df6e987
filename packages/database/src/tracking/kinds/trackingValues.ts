// Maps the position of a slider, counted from 1, to the stored value. The values are truncated, not rounded.
export const mappingForSliderWithThreeTrackingValues: Record<number, number> = { 1: 0, 2: 50, 3: 100 };
export const mappingForSliderWithFourTrackingValues: Record<number, number> = { 1: 0, 2: 33, 3: 66, 4: 100 };
export const mappingForSliderWithFiveTrackingValues: Record<number, number> = { 1: 0, 2: 25, 3: 50, 4: 75, 5: 100 };
export const trackingStoolMappingSliderIndexToValue: Record<number, number> = {
  1: 0,
  2: 14,
  3: 28,
  4: 42,
  5: 57,
  6: 71,
  7: 85,
  8: 100,
};

/** Amounts of medications are stored in thousandths. */
export function trackingValueFromMedicationAmount(amount: number | null | undefined): number {
  return amount ? Math.round(amount * 1000) : 0;
}

export function medicationAmountFromTrackingValue(value: number | null | undefined): number {
  return value ? value / 1000 : 0;
}
