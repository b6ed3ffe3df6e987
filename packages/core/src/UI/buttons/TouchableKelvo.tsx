/*
 * Builds a pressable box from three layers: an outer view with the background and rounded corners,
 * the `Pressable` that fills it, and an inner view that centres the content. `useSpokenName`
 * supplies both the accessible name and the content to draw, so the two have to be used together:
 * it reads the visible text from the wrapper that it puts around the children.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useSpokenName } from './useSpokenName';

export interface TouchableKelvoProps {
  children?: ReactNode;
  /**
   * Styles the outer box, for example its size or background. `contentStyle` reaches only the
   * layout inside the pressable area.
   */
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Only Android draws the ripple. The dimming is not tied to a platform.
   */
  colorRipple?: string;
  testID?: string;
  accessibilityLabel?: string;
}

/** A rounded box that shows its press as a ripple on Android and by dimming elsewhere. */
export function TouchableKelvo({
  children,
  containerStyle,
  contentStyle,
  onPress,
  disabled = false,
  colorRipple,
  ...rest
}: TouchableKelvoProps) {
  const { colors } = getTheme();
  const { name, content } = useSpokenName(rest.accessibilityLabel, children);
  return (
    <View style={[styles.box, { backgroundColor: colors.primary }, containerStyle]}>
      <Pressable
        {...rest}
        accessibilityLabel={name}
        accessibilityRole="button"
        disabled={disabled}
        android_ripple={{ color: colorRipple ?? colors.rippleGreen, borderless: true }}
        onPress={() => {
          onPress?.();
        }}
        style={({ pressed }) => [styles.fill, pressed && styles.pressed]}
      >
        <View style={[styles.content, contentStyle]}>{content}</View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderWidth: 0, borderRadius: 6 },
  fill: { flexGrow: 1 },
  pressed: { opacity: 0.6 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
