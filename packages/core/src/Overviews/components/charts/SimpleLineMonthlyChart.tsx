/*
 * Shows one tracking type over a month as a plain line on the grid of `PeriodPlot`. The labels for
 * the ends of the scale are used twice: the card displays them, and the description passes them to
 * screen readers.
 */
import { getTheme } from '@kelvo/theme';

import { type ChartPoint, Curve } from '../../../Charts/plot';
import { type OverviewTrackingType } from '../../overviewsTypes';
import { ChartCard, ChartTitle } from './ChartCard';
import { useCardSize } from './frame';
import { PeriodPlot } from './PeriodPlot';
import { useChartLabels } from './useChartLabels';
import { useChartDescription } from './useChartDescription';

interface SimpleLineMonthlyChartProps {
  trackingType: OverviewTrackingType;
  /**
   * Values must lie between 0 and 100, because the scale doesn't adapt to them.
   */
  lineData: readonly ChartPoint[];
  drawingAreaHeight: number;
}

/** The month of a type with a scale from 0 to 100. */
export function SimpleLineMonthlyChart({ trackingType, lineData, drawingAreaHeight }: SimpleLineMonthlyChartProps) {
  // The plot gets only `chartHeight`, while the card gets the full `drawingAreaHeight` and
  // reserves the part for the header itself.
  const { width, chartHeight } = useCardSize(drawingAreaHeight);
  const { title, top, bottom } = useChartLabels(trackingType);
  const label = useChartDescription('monthly')({ title, top, bottom, lines: [{ points: lineData }] });
  return (
    <ChartCard drawingAreaHeight={drawingAreaHeight} header={<ChartTitle trackingType={trackingType} />} top={top} bottom={bottom}>
      <PeriodPlot overview="monthly" width={width} height={chartHeight} label={label}>
        <Curve points={lineData} color={getTheme().colors.blue} />
      </PeriodPlot>
    </ChartCard>
  );
}
