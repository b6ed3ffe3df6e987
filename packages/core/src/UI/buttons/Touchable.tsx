import { type ReactNode, type Ref } from 'react';
import { Platform, StyleSheet, TouchableOpacity, View, type Insets, type TouchableOpacityProps } from 'react-native';

import { useCoverableScreen } from '../modals/openLayer';
import { useSpokenName } from './useSpokenName';

export interface TouchableProps extends TouchableOpacityProps {
  children?: ReactNode;
  ref?: Ref<View>;
}

const toInsets = (slop: Insets | number): Insets =>
  typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;

/**
 * The base of all buttons: accessibility role, press feedback and touch area. It ignores presses while its screen is not focused: a
 * screen that slides out still receives touches, and a double tap would save twice or go back two screens.
 */
export function Touchable({ children, hitSlop, style, onPress, ...rest }: TouchableProps) {
  const screen = useCoverableScreen();
  const press: TouchableProps['onPress'] = (event) => {
    if (!screen || screen.isFocused()) {
      onPress?.(event);
    }
  };
  const { name, content } = useSpokenName(rest.accessibilityLabel, children);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={hitSlop}
      style={style}
      {...rest}
      accessibilityLabel={name}
      onPress={onPress && press}
    >
      {hitSlop != null && Platform.OS === 'web' && <WiderArea slop={toInsets(hitSlop)} />}
      {content}
    </TouchableOpacity>
  );
}

/** Browsers don't support `hitSlop`. An invisible child that extends beyond the button's edges receives the touches instead. */
function WiderArea({ slop: { top = 0, bottom = 0, left = 0, right = 0 } }: { slop: Insets }) {
  return <View aria-hidden style={[styles.area, { top: -top, bottom: -bottom, left: -left, right: -right }]} />;
}

const styles = StyleSheet.create({ area: { position: 'absolute' } });
