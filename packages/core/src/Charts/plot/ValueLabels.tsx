import { ticks } from 'd3-array';

import { PlotText } from './PlotText';
import { type Range } from './scales';

/** About six round values within a range. */
export const roundSteps = ([min, max]: Range): number[] => ticks(min, max, 6);

interface ValueLabelsProps {
  values: readonly number[];
  format: (value: number) => string;
  color: string;
  size?: number;
}

/** The labels of a chart's y axis. They need a narrow <Plot> of their own beside the chart, with the same y range. */
export const ValueLabels = ({ values, format, color, size = 12 }: ValueLabelsProps) =>
  values.map((value) => (
    <PlotText key={value} date={0} value={value} dy={size * 0.36} color={color} size={size}>
      {format(value)}
    </PlotText>
  ));
