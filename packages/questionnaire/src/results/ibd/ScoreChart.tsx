/*
 * Draws labelled bars next to a fixed axis from 0 to 100. The chart measures its own width first,
 * then draws the axis, the bars and the labels below as three separate plots. These line up
 * because they share `scale` or `cells`.
 */
import { Bars, cellRange, GridRows, Plot, PlotText, ValueLabels } from '@kelvo/core/Charts/plot';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

export interface ScoreBar {
  label: string;
  /** Omitted when there was no answer. */
  value?: number;
  /**
   * On the axis from 0 to 100, not in pixels. It may differ from `value`, which is only used for
   * the spoken label.
   */
  height: number;
  color: string;
}

const HEIGHT = 300;
const AXIS = 32;
const FOOT = 24;
const scale = { y: [0, 100], height: HEIGHT, inset: 20 } as const;
const steps = Array.from({ length: 11 }, (_, step) => step * 10);

/** Scores side by side, from 0 to 100. */
export function ScoreChart({ bars }: { bars: readonly ScoreBar[] }) {
  const { black, lightGrey } = getTheme().colors;
  // Nothing is drawn until `onLayout` reports a width. The container's fixed height of 324 keeps
  // the page from jumping then.
  const [width, setWidth] = useState(0);
  // At a width of 332 this leaves 300. Five bars get 60 each and are 36 wide, while two bars would
  // be 90 wide and are capped at 40.
  const plotWidth = Math.max(0, width - AXIS);
  const cells = cellRange(bars.length);
  return (
    <View
      testID="ibd-score-chart"
      onLayout={({ nativeEvent }) => {
        setWidth(nativeEvent.layout.width);
      }}
      style={styles.chart}
    >
      {width > 0 && (
        <>
          <Plot width={AXIS} x={[-1, 1]} {...scale}>
            <ValueLabels values={steps} format={String} color={black} />
          </Plot>
          <View>
            <Plot width={plotWidth} x={cells} {...scale} label={bars.map(({ label, value }) => `${label}: ${value ?? '–'}`).join(', ')}>
              <GridRows at={[0, 100]} color={lightGrey} />
              <GridRows at={steps.slice(1, -1)} color={lightGrey} dashed />
              {bars.map(({ height, color }, date) => (
                <Bars key={date} from={0} width={Math.min(40, (plotWidth / bars.length) * 0.6)} points={[{ date, value: height, color }]} />
              ))}
            </Plot>
            <Plot width={plotWidth} height={FOOT} x={cells} y={[0, 1]}>
              {bars.map(({ label }, date) => (
                <PlotText key={date} date={date} value={0.35} color={black}>
                  {label}
                </PlotText>
              ))}
            </Plot>
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ chart: { flexDirection: 'row', height: HEIGHT + FOOT } });
