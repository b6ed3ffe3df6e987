/*
 * Draws one day of the weekly count chart as a button with an icon and a bubble that holds the
 * number of entries. The button is placed absolutely, by the index of its day, so its parent must
 * span the whole width of the chart. Through `ref`, the parent can move the focus to it.
 */
import { getTheme } from '@kelvo/theme';
import { type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { TrackingIconForPicker } from '../../../Images/Tracking';
import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';
import { iconOverviewPickerInactiveFromOverviewTrackingType } from '../../model/pickerTypes';
import { type OverviewTrackingType } from '../../overviewsTypes';
import { useDayName } from './useChartDescription';

interface DayIndicatorProps {
  trackingType: OverviewTrackingType;
  /**
   * Index of the day in the week, from 0. It gives both the position and the name that is read
   * out.
   */
  date: number;
  numberOfTracking: number;
  /** The width of a day in the chart. */
  width: number;
  ref?: Ref<View>;
  /**
   * Can run on the press-in and again on the press if the button is still mounted, so a second
   * call must do no harm.
   */
  onPress: () => void;
}

/** The icon of the type, and below it the number of entries on a day. */
export function DayIndicator({ trackingType, date, numberOfTracking, width, ref, onPress }: DayIndicatorProps) {
  const { blue, cornflowerBlue } = getTheme().colors;
  const formatMessage = useFormatMessage();
  const dayName = useDayName('weekly');
  const icon = iconOverviewPickerInactiveFromOverviewTrackingType(trackingType);
  // With a day width of 50, day 3 starts at 150, its icon has the size 35, and its bubble is a
  // square of 50.
  return (
    <Button
      ref={ref}
      accessibilityLabel={formatMessage({ id: 'overview.chart.entriesOfDay' }, { day: dayName(date), count: numberOfTracking })}
      // A touch opens the day at once through `onPressIn`. Screen readers trigger only `onPress`.
      delayPressIn={0}
      onPressIn={onPress}
      onPress={onPress}
      style={[styles.day, { left: date * width, width }]}
    >
      {icon && <TrackingIconForPicker aria-hidden name={icon} size={0.7 * width} />}
      <View style={[styles.amount, { width, height: width }]}>
        <Svg aria-hidden width={width} height={width} viewBox="0 0 48 48" style={styles.bubble}>
          <Path d="M24 4l6 7h3a13 13 0 0 1 0 26H15a13 13 0 0 1 0-26h3Z" fill={cornflowerBlue} />
        </Svg>
        <Text maxFontSizeMultiplier={1.2} style={{ color: blue }}>
          {numberOfTracking}
        </Text>
      </View>
    </Button>
  );
}

/**
 * The bubble is outside the layout flow, so the number alone is centred and lies on top of it.
 */
const styles = StyleSheet.create({
  day: { position: 'absolute', top: 0, alignItems: 'center' },
  amount: { marginTop: 9, alignItems: 'center', justifyContent: 'center' },
  bubble: { position: 'absolute' },
});
