/*
 * Draws two symptoms over a week or a month in one plot, both in the same blue, and tells them
 * apart by a solid and a dashed stroke. The exported components only supply the translated names,
 * the points, the legend measures and the labels of the scale. `TwoLines` turns these into the
 * legend, the description for screen readers and the plot, and adds rings for the days only in a
 * week.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { type ChartPoint, Curve, DASHES, Rings } from '../../../Charts/plot';
import { useFormatMessage, useIntl } from '../../../Language';
import { Text } from '../../../UI/text';
import { type PeriodOverview } from '../../overviewsTypes';
import { ChartCard } from './ChartCard';
import { useCardSize } from './frame';
import { PeriodPlot } from './PeriodPlot';
import { useChartDescription } from './useChartDescription';

interface Series {
  name: string;
  points: readonly ChartPoint[];
  /** Where the sample line in the legend begins and ends, in pixels. */
  sample: readonly [from: number, to: number];
}

interface TwoLinesProps {
  solid: Series;
  dashed: Series;
  top: string;
  bottom: string;
  overviewType: PeriodOverview;
  drawingAreaHeight: number;
}

/**
 * SVG dash pattern for a ring: 5 units of stroke, then a gap of 2.
 */
const DASHED_RING = '5 2';

/** Two symptoms on one scale. A legend tells which line is which. */
function TwoLines({ solid, dashed, top, bottom, overviewType, drawingAreaHeight }: TwoLinesProps) {
  const { blue } = getTheme().colors;
  const { width, chartHeight } = useCardSize(drawingAreaHeight);
  const isWeek = overviewType === 'weekly';
  const legend = (
    <View style={styles.legend}>
      <LegendRow {...solid} />
      <LegendRow {...dashed} isDashed />
    </View>
  );
  // The image has one title for both lines. Each series is passed whole, so its name goes along
  // with its points.
  const label = useChartDescription(overviewType)({ title: `${solid.name}, ${dashed.name}`, top, bottom, lines: [solid, dashed] });
  return (
    <ChartCard drawingAreaHeight={drawingAreaHeight} header={legend} top={top} bottom={bottom}>
      <PeriodPlot overview={overviewType} width={width} height={chartHeight} label={label} weekOpacity={0.3}>
        <Curve points={solid.points} color={blue} />
        {isWeek && <Rings points={solid.points} color={blue} />}
        <Curve points={dashed.points} color={blue} width={2} dashed />
        {isWeek && <Rings points={dashed.points} color={blue} width={2} dashes={DASHED_RING} />}
      </PeriodPlot>
    </ChartCard>
  );
}

/**
 * `sample` counts from the edge of the card, but the row starts after the margin of the legend,
 * which is therefore subtracted. For [80, 130], the name is at least 80 - 12 = 68 wide, so the
 * line begins at 80 and is 50 long. A longer name pushes its line to the right.
 */
function LegendRow({ name, sample: [from, to], isDashed = false }: Series & { isDashed?: boolean }) {
  const { darkGrey, blue } = getTheme().colors;
  // The line runs at 1.5 in a drawing 3 high, so a stroke of 3 just fits without being cut. Its
  // `x1` is left at the SVG default of 0.
  return (
    <View style={styles.row}>
      <Text type="small" maxFontSizeMultiplier={1.2} style={[styles.name, { minWidth: from - LEGEND_MARGIN, color: darkGrey }]}>
        {name}
      </Text>
      <Svg aria-hidden width={to - from} height={3}>
        <Line
          x2={to - from}
          y1={1.5}
          y2={1.5}
          stroke={blue}
          strokeWidth={isDashed ? 2 : 3}
          strokeDasharray={isDashed ? DASHES : undefined}
        />
      </Svg>
    </View>
  );
}

interface DoubleLineChartProps {
  dataDiarrhea: readonly ChartPoint[];
  dataConstipation: readonly ChartPoint[];
  overviewType: PeriodOverview;
  drawingAreaHeight: number;
}

/**
 * Both samples are 50 long, but each row has its own start, 80 or 100, to leave room for its name.
 */
export function DoubleLineChart({ dataDiarrhea, dataConstipation, ...rest }: DoubleLineChartProps) {
  const formatMessage = useFormatMessage();
  return (
    <TwoLines
      {...rest}
      solid={{ name: formatMessage({ id: '_common.DIARROHEA' }), points: dataDiarrhea, sample: [80, 130] }}
      dashed={{ name: formatMessage({ id: '_common.CONSTIPATION' }), points: dataConstipation, sample: [100, 150] }}
      top={formatMessage({ id: 'overview.chart.label.strong' })}
      bottom={formatMessage({ id: 'overview.chart.label.noSymptom' })}
    />
  );
}

interface HearburnRefluxDoubleLineChartProps {
  dataHeartburn: readonly ChartPoint[];
  dataReflux: readonly ChartPoint[];
  overviewType: PeriodOverview;
  drawingAreaHeight: number;
}

export function HearburnRefluxDoubleLineChart({ dataHeartburn, dataReflux, ...rest }: HearburnRefluxDoubleLineChartProps) {
  const formatMessage = useFormatMessage();
  // These names are put in upper case here, by the rules of the language, while `DoubleLineChart`
  // shows its messages as they are.
  const { locale } = useIntl();
  // Sharing one sample aligns the two lines, as long as each name fits in 110 - 12 = 98 pixels,
  // its padding included.
  const sample = [110, 150] as const;
  return (
    <TwoLines
      {...rest}
      solid={{ name: formatMessage({ id: '_common.heartburn' }).toLocaleUpperCase(locale), points: dataHeartburn, sample }}
      dashed={{ name: formatMessage({ id: '_common.reflux' }).toLocaleUpperCase(locale), points: dataReflux, sample }}
      top={formatMessage({ id: 'overview.chart.label.severe' })}
      bottom={formatMessage({ id: 'overview.chart.label.noSymptom' })}
    />
  );
}

/**
 * Used both as the margin of the legend and in the name width of `LegendRow`, so the two can't
 * drift apart. It must stand before `styles`, which reads it while the module loads; `LegendRow`
 * reads it only when it renders.
 */
const LEGEND_MARGIN = 12;

const styles = StyleSheet.create({
  legend: { flex: 1, justifyContent: 'space-evenly', marginLeft: LEGEND_MARGIN },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { fontSize: 12, lineHeight: 16, paddingRight: 8 },
});
