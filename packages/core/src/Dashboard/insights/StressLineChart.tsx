import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { G } from 'react-native-svg';

import { type StressPoint } from '../../Api';
import { LabelTab, symptomLevelText } from '../../Charts/card';
import { cellRange, gridBand, GridColumns, GridRows, insetFor, Plot, stepLines, useScales } from '../../Charts/plot';
import { DotGreat, DotMedium, DotModerate, DotOk, DotSevere } from '../../Images/Dashboard';
import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';

const columns = [
  { type: 'low', label: 'dashboard.stressAndSymptoms.lowStress' },
  { type: 'medium', label: 'dashboard.stressAndSymptoms.mediumStress' },
  { type: 'high', label: 'dashboard.stressAndSymptoms.highStress' },
] as const;

const dividers = [-0.5, 0.5, 1.5, 2.5];

/** From no symptoms to very severe ones. A dot is drawn just below `line`, the upper end of its level on the scale. */
const dots = [
  { Dot: DotGreat, line: 12.5 },
  { Dot: DotOk, line: 37.5 },
  { Dot: DotMedium, line: 62.5 },
  { Dot: DotModerate, line: 87.5 },
  { Dot: DotSevere, line: 112.5 },
] as const;
const LAST = 4;

interface Point {
  /** 0 to 2 */
  column: number;
  /** 0 to 4 */
  level: number;
}

/** Omits levels of stress that no day had: they have no score. */
const pointsOf = (scores: readonly StressPoint[]): Point[] =>
  columns.flatMap(({ type }, column) => {
    const score = scores.find((one) => one.type === type)?.score ?? undefined;
    return score === undefined ? [] : [{ column, level: Math.min(LAST, Math.floor(score / 20)) }];
  });

function Dots({ points }: { points: readonly Point[] }) {
  const { x, y } = useScales();
  return points.map(({ column, level }) => {
    const { Dot, line } = dots[level] ?? dots[LAST];
    return (
      <G key={column} x={x(column) - 10} y={y(line) + 1}>
        <Dot />
      </G>
    );
  });
}

interface StressLineChartProps {
  points: readonly StressPoint[];
  drawingAreaHeight: number;
}

export function StressLineChart({ points: scores, drawingAreaHeight }: StressLineChartProps) {
  const formatMessage = useFormatMessage();
  const [width, setWidth] = useState(0);
  const points = pointsOf(scores);
  const height = (drawingAreaHeight * 5) / 7;
  const reading = points.map(({ column, level }) => {
    const { label } = columns[column as 0 | 1 | 2];
    return `${formatMessage({ id: label })}: ${formatMessage({ id: symptomLevelText(level) })}`;
  });
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={{ height: (drawingAreaHeight * 2) / 7 - 20 }} />
      <View style={{ height }}>
        <Plot
          label={reading.join(', ') || formatMessage({ id: 'overview.chart.reading.empty' })}
          width={width}
          height={height}
          x={cellRange(columns.length)}
          y={[0, 100]}
          inset={insetFor(height)}
        >
          <GridColumns at={dividers} between={gridBand} opacity={0.3} dashed />
          <GridRows at={gridBand} />
          <GridRows at={stepLines} opacity={0.5} dashed />
          <Dots points={points} />
        </Plot>
        <LabelTab side="top">{formatMessage({ id: 'overview.chart.label.bad' })}</LabelTab>
        <View style={styles.good}>
          <LabelTab side="bottom">{formatMessage({ id: 'overview.chart.label.good' })}</LabelTab>
        </View>
      </View>
      <View aria-hidden style={styles.labels}>
        {columns.map(({ type, label }) => (
          <Text key={type} type="small" maxFontSizeMultiplier={1.2} style={[styles.label, { color: getTheme().colors.darkGrey }]}>
            {formatMessage({ id: label })}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  good: { position: 'absolute', right: 0, bottom: 21, height: 0 },
  labels: { flexDirection: 'row', paddingVertical: 8 },
  label: { flex: 1, fontSize: 12, lineHeight: 16, textAlign: 'center' },
});
