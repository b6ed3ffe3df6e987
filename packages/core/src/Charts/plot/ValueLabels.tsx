import { ticks } from 'd3-array';

import { PlotText } from './PlotText';
import { type Range } from './scales';

/** Some six round values in a range. */
export const roundSteps = ([min, max]: Range): number[] => ticks(min, max, 6);

interface ValueLabelsProps {
  values: readonly number[];
  format: (value: number) => string;
  color: string;
  size?: number;
}

/** In a narrow plot of their own beside the chart, with the same values from bottom to top. */
export const ValueLabels = ({ values, format, color, size = 12 }: ValueLabelsProps) =>
  values.map((value) => (
    <PlotText key={value} date={0} value={value} dy={size * 0.36} color={color} size={size}>
      {format(value)}
    </PlotText>
  ));
