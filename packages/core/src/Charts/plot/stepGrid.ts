import { type Range } from './scales';

// The grid for a scale from 0 to 100 with five steps: 0, 25, 50, 75 and 100. Its lines lie between the steps.

/** The grid extends half a step below 0 and above 100. */
export const gridBand: Range = [-12.5, 112.5];
export const stepLines: readonly number[] = [12.5, 37.5, 62.5, 87.5];

/** The `inset` with which `gridBand` fits into a plot of this height whose y range is 0 to 100. */
export const insetFor = (height: number): number => height / 10 + 0.5;
