import { createContext, useContext } from 'react';

/** A value in a chart. `date` is the index of its cell on the x axis, e.g. 0 for the first day of a week. */
export interface ChartPoint {
  date: number;
  value: number;
}

export type Range = readonly [min: number, max: number];

/** The size of a plot, and functions that convert dates and values to positions in points from its top left corner. */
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
  /** Empty space above the largest and below the smallest value, in points. */
  inset?: number;
}

export const getScales = ({ width, height, x, y, inset = 0 }: PlotSize): Scales => ({
  width,
  height,
  x: linear(x, 0, width),
  y: linear(y, height - inset, inset), // larger values lie higher
});

export const ScalesContext = createContext<Scales | undefined>(undefined);

/** The scales of the surrounding <Plot>. Throws when there is none. */
export function useScales(): Scales {
  const scales = useContext(ScalesContext);
  if (!scales) {
    throw new Error('This belongs into a <Plot>.');
  }
  return scales;
}

/** The x range for `count` cells. Each cell is 1 wide and centred on its index, so the first one starts at -0.5. */
export const cellRange = (count: number): Range => [-0.5, count - 0.5];

/** The x positions of the lines between neighbouring cells, beginning with the line after the first cell. */
export const linesBetween = (count: number): number[] => Array.from({ length: count - 1 }, (_, cell) => cell + 0.5);
