/*
 * Draws the weight curve of a week or a month on a card, with a column of values to its left. Both
 * exported charts are one component with a fixed period. The scale is derived from the points, and
 * the two plots share it along with their height and inset, so that a number stands at the same
 * height as its value in the curve.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type ChartPoint, Curve, GridRows, Plot, type Range, Rings, roundSteps, ValueLabels, insetFor } from '../../../Charts/plot';
import { type OverviewTrackingType, type PeriodOverview } from '../../overviewsTypes';
import { ChartCard, ChartTitle } from './ChartCard';
import { periodRange, useCardSize } from './frame';
import { DayGrid } from './PeriodPlot';
import { useChartLabels } from './useChartLabels';
import { useChartDescription } from './useChartDescription';

interface WeightChartProps {
  trackingType: OverviewTrackingType;
  lineData?: readonly ChartPoint[];
  drawingAreaHeight: number;
}

/** The range of the scale. It contains all values and ends at whole kilograms. */
function rangeOf(points: readonly ChartPoint[]): Range {
  // Math.min of no values is Infinity, so an empty chart needs a fixed scale.
  if (points.length === 0) {
    return [30, 100];
  }
  const values = points.map(({ value }) => value);
  const [min, max] = [Math.floor(Math.min(...values)), Math.ceil(Math.max(...values))];
  // Values of 70.2 and 72.6 give [70, 73]. If the only value is 70, both ends are 70 and the range
  // is widened to [69, 71], because a range without extent can't be scaled.
  return min === max ? [min - 1, max + 1] : [min, max];
}

/**
 * Keeps one decimal even for whole numbers: 70 becomes 70,0.
 */
const oneDecimal = (value: number) => value.toFixed(1).replace('.', ',');

function WeightChart({ overview, trackingType, lineData = [], drawingAreaHeight }: WeightChartProps & { overview: PeriodOverview }) {
  const { blue, blackOpacity80 } = getTheme().colors;
  const { width, chartHeight: height } = useCardSize(drawingAreaHeight);
  const { title } = useChartLabels(trackingType);
  const label = useChartDescription(overview)({ title, lines: [{ points: lineData }] });
  const isWeek = overview === 'weekly';
  const range = rangeOf(lineData);
  // The ends also place the rows: for [70, 74], solid ones lie at 70, 72 and 74, and dashed ones
  // at 71 and 73.
  const [min, max] = range;
  const scale = { height, y: range, inset: insetFor(height) };
  return (
    <ChartCard drawingAreaHeight={drawingAreaHeight} header={<ChartTitle trackingType={trackingType} />}>
      <View style={styles.row}>
        <Plot {...scale} width={width / 7} x={[-1, 1]}>
          <ValueLabels values={roundSteps(range)} format={oneDecimal} color={isWeek ? '#222' : blackOpacity80} size={isWeek ? 11 : 10} />
        </Plot>
        <Plot {...scale} label={label} width={(width * 6) / 7} x={periodRange(overview)}>
          <DayGrid overview={overview} between={range} />
          <GridRows at={[min, (min + max) / 2, max]} />
          <GridRows at={[(3 * min + max) / 4, (min + 3 * max) / 4]} opacity={0.5} dashed />
          <Curve points={lineData} color={blue} />
          {isWeek && <Rings points={lineData} color={blue} />}
        </Plot>
      </View>
    </ChartCard>
  );
}

export const WeeklyWeightChart = (props: WeightChartProps) => <WeightChart {...props} overview="weekly" />;

export const SimpleLineMonthlyChart = (props: WeightChartProps) => <WeightChart {...props} overview="monthly" />;

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
