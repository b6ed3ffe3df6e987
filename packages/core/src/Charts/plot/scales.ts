import { createContext, useContext } from 'react';

/** A value, and the cell that it stands in: 0 is the first day of a week, for instance. */
export interface ChartPoint {
  date: number;
  value: number;
}

export type Range = readonly [min: number, max: number];

/** Where values lie in a plot, in points from its top left corner. */
export interface Scales {
  width: number;
  height: number;
  x: (date: number) => number;
  y: (value: number) => number;
}

const linear =
  ([min, max]: Range, start: number, end: number) =>
  (value: number) =>
    start + ((value - min) / (max - min)) * (end - start);

export interface PlotSize {
  width: number;
  height: number;
  x: Range;
  y: Range;
  /** What stays free above the largest value and below the smallest. */
  inset?: number;
}

export const getScales = ({ width, height, x, y, inset = 0 }: PlotSize): Scales => ({
  width,
  height,
  x: linear(x, 0, width),
  y: linear(y, height - inset, inset), // larger values lie higher
});

export const ScalesContext = createContext<Scales | undefined>(undefined);

/** For everything that is drawn inside a plot. */
export function useScales(): Scales {
  const scales = useContext(ScalesContext);
  if (!scales) {
    throw new Error('This belongs into a <Plot>.');
  }
  return scales;
}

/** Every cell is one wide, and its values stand in its middle. */
export const cellRange = (count: number): Range => [-0.5, count - 0.5];

/** Where the lines between cells stand, from the one after the first cell. */
export const linesBetween = (count: number): number[] => Array.from({ length: count - 1 }, (_, cell) => cell + 0.5);
