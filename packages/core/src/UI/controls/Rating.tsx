/*
 * Shows a row of stars and keeps the chosen rating in its own state. A press on a star reports its
 * position to the caller and then stores it, which redraws the row with each star up to that
 * position selected. Every star animates its own scale as feedback for the press.
 */
import { useState } from 'react';
import { Animated, Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Touchable } from '../buttons/Touchable';
import { Star } from '../icons';

export interface RatingProps {
  count?: number;
  /** The initial rating. Later changes of this prop are ignored. */
  defaultRating?: number;
  size?: number;
  isDisabled?: boolean;
  onRate?: (rating: number) => void;
  style?: StyleProp<ViewStyle>;
}

export function Rating({ count = 5, defaultRating = 0, size = 36, isDisabled = false, onRate, style }: RatingProps) {
  // Positions start at 1, so a rating of 0 can only be the initial one. With a rating of 3, stars
  // 1 to 3 are selected.
  const [rating, setRating] = useState(defaultRating);
  return (
    <View style={[styles.row, style]}>
      {Array.from({ length: count }, (_, index) => index + 1).map((position) => (
        <RatingStar
          key={position}
          label={`${position}/${count}`}
          size={size}
          isSelected={rating >= position}
          isDisabled={isDisabled}
          onPress={() => {
            onRate?.(position);
            setRating(position);
          }}
        />
      ))}
    </View>
  );
}

interface RatingStarProps {
  label: string;
  size: number;
  isSelected: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

function RatingStar({ label, size, isSelected, isDisabled, onPress }: RatingStarProps) {
  // The initializer function creates the value once per star, so it survives redraws and a running
  // animation isn't lost.
  const [scale] = useState(() => new Animated.Value(1));
  const springTo = (toValue: number) => {
    // The native driver doesn't exist on the web, so the animation runs in JavaScript there.
    Animated.spring(scale, { toValue, friction: 2, tension: 1, useNativeDriver: Platform.OS !== 'web' }).start();
  };
  const state: object = { 'aria-pressed': isSelected };
  return (
    <Touchable
      {...state}
      activeOpacity={1}
      disabled={isDisabled}
      accessibilityLabel={label}
      onPressIn={() => {
        springTo(0.9);
      }}
      onPressOut={() => {
        springTo(1); // not in `onPress`, which is not called when the finger slides off the star
      }}
      onPress={() => {
        // Setting the value stops a running spring. The star jumps to 1.2 and swings back to its
        // normal size.
        scale.setValue(1.2);
        springTo(1);
        onPress();
      }}
      style={styles.star}
    >
      <Animated.View style={{ transform: [{ scale }] }}>
        <Star size={size} isSelected={isSelected} />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  star: { margin: 4 },
});
