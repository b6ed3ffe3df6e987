import { useMemo } from 'react';
import { Animated, TouchableOpacity, type GestureResponderEvent, type TouchableOpacityProps, type ViewProps } from 'react-native';

import { useNativeDriver } from './animation';

type Handler = TouchableOpacityProps['onPress'];

export type TouchableBreathProps = TouchableOpacityProps & ViewProps;

/** A card that shrinks while it is pressed. Each handler is called when the animation that belongs to its event has ended. */
export function TouchableBreath({
  activeOpacity = 0.85,
  delayLongPress,
  delayPressIn,
  delayPressOut,
  disabled,
  hitSlop,
  onBlur,
  onFocus,
  onLayout,
  onLongPress,
  pressRetentionOffset,
  testID,
  accessibilityRole = 'button',
  accessibilityLabel,
  accessibilityState,
  onPressIn,
  onPress,
  onPressOut,
  style,
  ...content
}: TouchableBreathProps) {
  const scale = useMemo(() => new Animated.Value(1), []);
  const breathe = (toValue: number, handler: Handler) => (event: GestureResponderEvent) => {
    // If the next animation stops this one, the callback still runs, so no handler is skipped.
    Animated.timing(scale, { toValue, duration: 150, useNativeDriver }).start(() => handler?.(event));
  };
  return (
    <TouchableOpacity
      activeOpacity={activeOpacity}
      delayLongPress={delayLongPress}
      delayPressIn={delayPressIn}
      delayPressOut={delayPressOut}
      disabled={disabled}
      hitSlop={hitSlop}
      onBlur={onBlur}
      onFocus={onFocus}
      onLayout={onLayout}
      onLongPress={onLongPress}
      pressRetentionOffset={pressRetentionOffset}
      testID={testID}
      accessibilityRole={accessibilityRole}
      accessibilityLabel={accessibilityLabel}
      accessibilityState={accessibilityState}
      onPressIn={breathe(0.95, onPressIn)}
      onPress={breathe(1, onPress)}
      onPressOut={breathe(1, onPressOut)}
    >
      <Animated.View {...content} style={[style, { transform: [{ scale }] }]} />
    </TouchableOpacity>
  );
}
