/*
 * Draws the symptom scores of a period as dots, with a second plot below for the names of the
 * days. The days are turned into levels, which feed both the dots and the description for screen
 * readers. Callers supply the size of the dots, the grid under them and the names. Both plots have
 * the same width and horizontal range, so that a name stands below its dot.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { symptomLevelText } from '../../../Charts/card';
import { GridRows, Plot, type Range, Rings, gridBand, insetFor, stepLines } from '../../../Charts/plot';
import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';
import { type PeriodOverview } from '../../overviewsTypes';
import { CARD_MARGIN, periodRange, useCardSize } from '../charts/frame';
import { getDataToDisplay } from '../../model/symptomLevels';
import { useDays } from '../useDays';
import { useChartDescription } from '../charts/useChartDescription';

interface ScorePlotProps {
  overview: PeriodOverview;
  drawingAreaHeight: number;
  radius: number;
  /**
   * The width of the line around a dot.
   */
  ring: number;
  /** The lines between the days, and what else lies under the dots. */
  grid: ReactNode;
  /** The names of the days. */
  children: ReactNode;
}

/** The vertical scale of the row with the names of the days. The names are placed at 0.7. */
const labelRange: Range = [0, 2];

/** A dot for each day: the worse the day, the higher and the redder. */
export function ScorePlot({ overview, drawingAreaHeight, radius, ring, grid, children }: ScorePlotProps) {
  const { white, ultraLightGrey, trafficLightColorScale } = getTheme().colors;
  const formatMessage = useFormatMessage();
  const { width, headerHeight, chartHeight } = useCardSize(drawingAreaHeight);
  const days = useDays(overview);
  // Worked out again only when useDays returns another array.
  const levels = useMemo(() => getDataToDisplay(days), [days]);
  const title = formatMessage({ id: '_common.SYMPTOMSCORE' });
  const label = useChartDescription(overview)({
    title,
    lines: [{ points: levels }],
    // Gets the level itself, not the height of the dot, so that a level is read out as words.
    textOf: (level) => formatMessage({ id: symptomLevelText(level) }),
  });
  // A level serves as index into the colours and, times 25, as height: level 3 lies at 75 and
  // takes the colour at index 3. To fit the scale from 0 to 100, levels must be whole numbers from
  // 0 to 4.
  const dots = levels.map(({ date, value: level }) => ({ date, value: level * 25, fill: trafficLightColorScale[level] }));
  // SVG paints in order, so the dots come last and cover the grid.
  return (
    <View style={styles.chart}>
      <Text type="small" accessibilityRole="header" style={[styles.title, { color: white }]}>
        {title}
      </Text>
      <Plot label={label} width={width} height={chartHeight} x={periodRange(overview)} y={[0, 100]} inset={insetFor(chartHeight)}>
        {grid}
        <GridRows at={gridBand} color={white} />
        <GridRows at={stepLines} color={white} opacity={0.5} dashed />
        <Rings points={dots} color={ultraLightGrey} radius={radius} width={ring} />
      </Plot>
      <Plot width={width} height={headerHeight} x={periodRange(overview)} y={labelRange}>
        {children}
      </Plot>
    </View>
  );
}

/**
 * The margin at the sides matches useCardSize, which takes twice CARD_MARGIN off the width of the
 * window.
 */
const styles = StyleSheet.create({ chart: { margin: CARD_MARGIN, marginBottom: 0 }, title: { paddingBottom: 4 } });
