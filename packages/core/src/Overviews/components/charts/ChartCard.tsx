/*
 * Frames a chart: a card with a header and, below it, a box of fixed height for the plot, with
 * optional tabs at the two ends of the scale. The header is up to the caller, which can pass
 * `ChartTitle` or something of its own, such as a legend.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LabelTab } from '../../../Charts/card';
import { useFormatMessage } from '../../../Language';
import { Text } from '../../../UI/text';
import { labelFromOverviewTrackingType } from '../../model/chartVocabulary';
import { type OverviewTrackingType } from '../../overviewsTypes';
import { Card } from './Card';
import { useCardSize } from './frame';

interface ChartCardProps {
  drawingAreaHeight: number;
  /** Shown above the chart. */
  header: ReactNode;
  /** What the upper and the lower end of the scale mean. */
  top?: string;
  bottom?: string;
  children: ReactNode;
}

export function ChartCard({ drawingAreaHeight, header, top, bottom, children }: ChartCardProps) {
  // The plot inside must be sized by `useCardSize` with the same `drawingAreaHeight`, or it won't
  // fit the box.
  const { headerHeight, chartHeight } = useCardSize(drawingAreaHeight);
  // The header has only a minimum height, so large text makes the card taller and doesn't shrink
  // the plot.
  return (
    <Card>
      <View style={[styles.header, { minHeight: headerHeight }]}>{header}</View>
      <View style={{ height: chartHeight }}>
        {children}
        {!!top && <LabelTab side="top">{top}</LabelTab>}
        {!!bottom && <LabelTab side="bottom">{bottom}</LabelTab>}
      </View>
    </Card>
  );
}

export function ChartTitle({ trackingType }: { trackingType: OverviewTrackingType }) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const label = labelFromOverviewTrackingType(trackingType);
  // A type without a label gets no title, but the header still keeps its minimum height.
  return (
    label && (
      <Text accessibilityRole="header" style={[styles.title, { color: colors.darkGrey, fontFamily: fonts.semibold }]}>
        {formatMessage(label)}
      </Text>
    )
  );
}

const styles = StyleSheet.create({ header: { justifyContent: 'center' }, title: { marginHorizontal: 12 } });
