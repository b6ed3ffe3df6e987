import { Fragment } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { theme } from './theme';

export interface ThermoScoreProps {
  /** The number of segments between the two rounded ones at the ends. */
  middleCount: number;
  firstPercentage: number;
  /** If given and not 0, the column shows two bars: the first one rises from the middle, the second one hangs down from it. */
  secondPercentage?: number;
  firstColor?: string;
  secondColor?: string;
  style?: StyleProp<ViewStyle>;
  scoreBackgroundStyle?: StyleProp<ViewStyle>;
  scoreSeparatorStyle?: StyleProp<ViewStyle>;
  pointViewStyle?: StyleProp<ViewStyle>;
}

const { carrotRed } = theme.colors;

export function ThermoScore(props: ThermoScoreProps) {
  const { middleCount, firstPercentage, secondPercentage, firstColor = carrotRed, secondColor = carrotRed, pointViewStyle } = props;
  const segment = [styles.segment, props.scoreBackgroundStyle];
  const separator = <View style={[styles.separator, props.scoreSeparatorStyle]} />;
  return (
    <View style={[styles.container, props.style]}>
      <View>
        <View style={[segment, styles.roundTop]} />
        {separator}
        {Array.from({ length: middleCount }, (_, index) => (
          <Fragment key={index}>
            <View style={segment} />
            {separator}
          </Fragment>
        ))}
        <View style={[segment, styles.roundBottom]} />
        {secondPercentage ? (
          <>
            <View style={[styles.bar, styles.above, { height: `${firstPercentage / 2}%`, backgroundColor: firstColor }, pointViewStyle]} />
            <View
              style={[styles.bar, styles.below, { height: `${secondPercentage / 2}%`, backgroundColor: secondColor }, pointViewStyle]}
            />
          </>
        ) : (
          <View style={[styles.bar, styles.whole, { height: `${firstPercentage}%`, backgroundColor: firstColor }, pointViewStyle]} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  segment: { width: 32, height: 58, backgroundColor: '#525d7e1a' },
  roundTop: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  roundBottom: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  // Drawn over the bars, so that they look divided into segments.
  separator: { height: 1, backgroundColor: '#fff', zIndex: 1 },
  bar: {
    position: 'absolute',
    width: 32,
    borderRadius: 16,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.5,
    shadowRadius: 11,
    elevation: 5,
  },
  whole: { bottom: 0 },
  above: { bottom: '50%', borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  below: { top: '50%', borderTopLeftRadius: 0, borderTopRightRadius: 0 },
});
