import { getTheme } from '@kelvo/theme';

import { Bars, type ChartPoint, Curve, Rings, gridBand } from '../../../Charts/plot';
import { type OverviewTrackingType } from '../../overviewsTypes';
import { ChartCard, ChartTitle } from './ChartCard';
import { useCardSize } from './frame';
import { PeriodPlot } from './PeriodPlot';
import { useChartLabels } from './useChartLabels';
import { useChartDescription } from './useChartDescription';

interface CombinedLineBarChartProps {
  trackingType: OverviewTrackingType;
  lineData: readonly ChartPoint[];
  /** The single entries, grouped by day. */
  barData: readonly (readonly ChartPoint[])[];
  drawingAreaHeight: number;
}

const ENTRY_BLUE = 'rgba(27, 88, 237, 0.4)';
const LARGEST_DISTANCE = 0.1;

/** Places the entries of a day side by side, centred on the day. Many entries stand closer, so that none is in the column of another day. */
function spread(entries: readonly ChartPoint[]): ChartPoint[] {
  const distance = Math.min(LARGEST_DISTANCE, 0.9 / entries.length);
  return entries.map(({ date, value }, index) => ({ date: date + distance * (index - (entries.length - 1) / 2), value }));
}

/** The chart of a week: a line through the values of the days, and bars behind it for their single entries. */
export function CombinedLineBarChart({ trackingType, lineData, barData, drawingAreaHeight }: CombinedLineBarChartProps) {
  const { blue } = getTheme().colors;
  const { width, chartHeight } = useCardSize(drawingAreaHeight);
  const { title, top, bottom } = useChartLabels(trackingType);
  const label = useChartDescription('weekly')({ title, top, bottom, lines: [{ points: lineData }] });
  return (
    <ChartCard drawingAreaHeight={drawingAreaHeight} header={<ChartTitle trackingType={trackingType} />} top={top} bottom={bottom}>
      <PeriodPlot overview="weekly" width={width} height={chartHeight} label={label}>
        <Bars points={barData.flatMap(spread)} from={gridBand[0]} width={3} color={ENTRY_BLUE} />
        <Curve points={lineData} color={blue} />
        <Rings points={lineData} color={blue} />
      </PeriodPlot>
    </ChartCard>
  );
}
