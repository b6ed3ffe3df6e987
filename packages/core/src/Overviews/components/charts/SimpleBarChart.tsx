import { getTheme } from '@kelvo/theme';

import { Bars, cellRange, type ChartPoint, GridRows, Plot } from '../../../Charts/plot';
import { type OverviewTrackingType } from '../../overviewsTypes';
import { ChartCard, ChartTitle } from './ChartCard';
import { useCardSize } from './frame';
import { useChartLabels } from './useChartLabels';
import { useChartDescription } from './useChartDescription';

interface SimpleBarChartProps {
  trackingType: OverviewTrackingType;
  /** One point for each day, with the value 0 for days without entries. */
  barData: readonly ChartPoint[];
  drawingAreaHeight: number;
}

const WORKOUT_MAXIMUM = 112.5;

/** A bar for each day of a week or a month. The highest bar reaches the top, except for workouts, which have a fixed scale. */
export function SimpleBarChart({ trackingType, barData, drawingAreaHeight }: SimpleBarChartProps) {
  const { width, chartHeight } = useCardSize(drawingAreaHeight);
  const labels = useChartLabels(trackingType);
  const isCount = trackingType !== 'workout';
  const maximum = isCount ? Math.max(...barData.map(({ value }) => value)) || 1 : WORKOUT_MAXIMUM;
  const top = isCount ? `${maximum}` : labels.top;
  const title = labels.title;
  const label = useChartDescription(barData.length > 7 ? 'monthly' : 'weekly')({ title, lines: [{ points: barData }] });
  return (
    <ChartCard drawingAreaHeight={drawingAreaHeight} header={<ChartTitle trackingType={trackingType} />} top={top} bottom={labels.bottom}>
      <Plot label={label} width={width} height={chartHeight} x={cellRange(barData.length)} y={[0, maximum]} inset={1}>
        <GridRows at={[0, maximum]} />
        <GridRows at={[1, 2, 3, 4].map((step) => (step / 5) * maximum)} opacity={0.5} dashed />
        <Bars points={barData} from={0} width={width / barData.length / 2} color={getTheme().colors.blue} />
      </Plot>
    </ChartCard>
  );
}
