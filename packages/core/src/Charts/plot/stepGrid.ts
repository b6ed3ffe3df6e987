import { type Range } from './scales';

// Of a scale from 0 to 100 that has five steps.

/** The grid reaches half a step over its ends. */
export const gridBand: Range = [-12.5, 112.5];
export const stepLines: readonly number[] = [12.5, 37.5, 62.5, 87.5];

/** What keeps the whole grid band inside a plot of this height. */
export const insetFor = (height: number): number => height / 10 + 0.5;
