/*
 * Draws a progress ring over a background picture, with an introduction above the ring and the
 * number of missing days inside it. The insight type selects the picture and the text, while the
 * two day counts determine the arc and the number. The ring consists of two circles with the same
 * geometry: a grey track and, on top, a coloured arc made with a dash pattern.
 */
import { getTheme } from '@kelvo/theme';
import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';
import { type InsightTypesEnum } from '../dashboardTypes';
import { insightPlaceHolderTextFromType } from '../model/insightTexts';
import { insightPlaceHolderImageFromType } from './insightPictures';

interface DaysToGoPlaceHolderProps {
  /** The number of days that were tracked already. */
  symptomScoresAmount: number;
  neededNumberOfDays: number;
  insightType: InsightTypesEnum;
}

/**
 * Props for the picture chosen by insight type. It lies behind the content and, because of
 * "slice", covers the whole area without distortion; what sticks out is cut off.
 */
const background = { width: '100%', height: '100%', preserveAspectRatio: 'xMidYMid slice', style: StyleSheet.absoluteFill };

const SIZE = 150;
const STROKE = 8;
/**
 * A stroke is centred on its circle, so half of it lies outside. With 150 and 8 the radius is 71,
 * and the outer edge at 71 + 4 = 75 just touches the border of the drawing.
 */
const RADIUS = (SIZE - STROKE) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

/** Shown until enough days are tracked: a ring with the number of missing days. */
export function DaysToGoPlaceHolder({ symptomScoresAmount, neededNumberOfDays, insightType }: DaysToGoPlaceHolderProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  // Limited to 0 to 1 so that the arc can't exceed the full circle. With 2 of 6 days the share is
  // 1/3: a dash of about 149 on a circumference of about 446, followed by a gap long enough to
  // leave the rest grey. A share of 0 draws no arc, since the round line cap could leave a dot.
  // The rotation by -90 degrees moves the start from three o'clock to the top.
  const share = Math.min(1, Math.max(0, symptomScoresAmount / neededNumberOfDays));
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, fill: 'none', strokeWidth: STROKE };
  return (
    <View style={styles.area}>
      {createElement(insightPlaceHolderImageFromType(insightType), background)}
      <Text type="small" style={[styles.intro, { color: colors.darkGrey }]}>
        {formatMessage(insightPlaceHolderTextFromType(insightType))}
      </Text>
      <View style={styles.ring}>
        <Svg aria-hidden width={SIZE} height={SIZE} style={StyleSheet.absoluteFill}>
          <Circle {...ring} stroke={colors.lightGrey} />
          {share > 0 && (
            <Circle
              {...ring}
              stroke={colors.primary}
              strokeLinecap="round"
              strokeDasharray={`${LENGTH * share} ${LENGTH}`}
              transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
            />
          )}
        </Svg>
        <Text type="small" maxFontSizeMultiplier={1.2}>
          {formatMessage({ id: 'dashboard.daysToGoPre' })}
        </Text>
        <Text maxFontSizeMultiplier={1.2} style={[styles.number, { color: colors.primary, fontFamily: fonts.semibold }]}>
          {neededNumberOfDays - symptomScoresAmount}
        </Text>
        <Text type="small" maxFontSizeMultiplier={1.2}>
          {formatMessage({ id: 'dashboard.daysToGo' })}
        </Text>
      </View>
    </View>
  );
}

/**
 * The bottom corners of 11 match the inside of the card's border in InsightCard: radius 12 minus a
 * border of 1.
 */
const styles = StyleSheet.create({
  area: { alignItems: 'center', padding: 12, gap: 12, overflow: 'hidden', borderBottomLeftRadius: 11, borderBottomRightRadius: 11 },
  intro: { fontSize: 12, lineHeight: 17, textAlign: 'center' },
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: 36, lineHeight: 42 },
});
