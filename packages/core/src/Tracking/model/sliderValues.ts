import {
  mappingForSliderWithFiveTrackingValues,
  mappingForSliderWithFourTrackingValues,
  mappingForSliderWithThreeTrackingValues,
  trackingStoolMappingSliderIndexToValue,
} from '@kelvo/database';

/** By the slider's number of positions: maps each position, counted from 1, to its stored value. */
const scales: Record<number, Record<number, number>> = {
  3: mappingForSliderWithThreeTrackingValues,
  4: mappingForSliderWithFourTrackingValues,
  5: mappingForSliderWithFiveTrackingValues,
  8: trackingStoolMappingSliderIndexToValue,
};

export const storedSliderValue = (positions: number, position: number): number | undefined => scales[positions]?.[position];

/** The position of a stored value, or `undefined` when the slider has no such value. */
export function getSliderValue(positions: number, value: number | null | undefined): number | undefined {
  // Older period entries hold 99 for the top answer.
  const sought = positions === 4 && value === 99 ? 100 : value;
  const found = Object.entries(scales[positions] ?? {}).find(([, stored]) => stored === sought);
  return found && Number(found[0]);
}
