/*
 * Draws two sample charts from fixed data and exports them as a record from page name to
 * component. In both, a Plot sets the size, the x and y ranges and the inset, and the marks nested
 * in it are given in data values, not in pixels. The first chart layers shading, grid lines, a
 * curve and rings over a week, while the second sets value labels beside two bars. Nothing here
 * holds state, so the output depends only on the constants and the theme colours.
 */
import { getTheme } from '@kelvo/theme';
import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { LabelTab } from '../../Charts/card';
import {
  Bars,
  cellRange,
  Curve,
  GridColumns,
  GridRows,
  linesBetween,
  Plot,
  PlotText,
  Rings,
  roundSteps,
  ShadedCells,
  ValueLabels,
} from '../../Charts/plot';
import { Specimen } from '../Specimen';

/**
 * The x range of the first chart only; the bar chart makes its own with cellRange(2), because it
 * has two cells.
 */
const week = cellRange(7);
/**
 * The array index becomes the date, so 12 lands on date 0 and 64 on date 4. Five values on a
 * seven-cell axis leave dates 5 and 6 without a point, and those are the two cells shaded below.
 */
const points = [12, 55, 80, 30, 64].map((value, date) => ({ date, value }));

function Charts() {
  const { blue, dusk, riskyYellow, babyRed } = getTheme().colors;
  // The value labels sit in a narrow Plot of their own. It repeats the height of 140, the y range
  // 0 to 100 and the inset of 18 of the bar plot, and both take roundSteps([0, 100]), so that
  // labels and grid rows line up. Change these in both plots together.
  return (
    <>
      <Specimen name="GridRows, GridColumns, ShadedCells, Curve, Rings, LabelTab">
        <View style={styles.chart}>
          <Plot label="Stress: Montag 12, Dienstag 55 …" width={280} height={140} x={week} y={[0, 100]} inset={18}>
            <ShadedCells cells={[5, 6]} between={[0, 100]} color={dusk} opacity={0.1} />
            <GridRows at={[0, 100]} />
            <GridRows at={[25, 50, 75]} opacity={0.5} dashed />
            <GridColumns at={linesBetween(7)} between={[0, 100]} opacity={0.5} dashed />
            <Curve points={points} color={blue} />
            <Rings points={points} color={blue} />
          </Plot>
          <LabelTab side="top">STARK</LabelTab>
          <LabelTab side="bottom">KEINE SYMPTOME</LabelTab>
        </View>
      </Specimen>
      <Specimen name="ValueLabels, Bars, PlotText">
        <View style={styles.row}>
          <Plot width={40} height={140} x={[-1, 1]} y={[0, 100]} inset={18}>
            <ValueLabels values={roundSteps([0, 100])} format={String} color={dusk} />
          </Plot>
          <Plot label="Punkte: Angst 30, Müdigkeit 70" width={240} height={140} x={cellRange(2)} y={[0, 100]} inset={18}>
            <GridRows at={roundSteps([0, 100])} opacity={0.5} />
            <Bars
              from={0}
              width={60}
              points={[
                { date: 0, value: 30, color: riskyYellow },
                { date: 1, value: 70, color: babyRed },
              ]}
            />
            <PlotText date={0} value={0} dy={13} color={dusk}>
              Angst
            </PlotText>
            <PlotText date={1} value={0} dy={13} color={dusk}>
              Müdigkeit
            </PlotText>
          </Plot>
        </View>
      </Specimen>
    </>
  );
}

export const chartPages: Record<string, ComponentType> = { charts: Charts };

const styles = StyleSheet.create({ chart: { width: 280, marginVertical: 16 }, row: { flexDirection: 'row' } });
