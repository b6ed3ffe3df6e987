import { scaleTextStyle } from '@kelvo/platform/textScale';
import { getTheme } from '@kelvo/theme';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { TextInput, type FormTextInputProps } from './TextInput';

export interface OutlinedFieldProps extends Omit<FormTextInputProps, 'style' | 'placeholder'> {
  label?: string;
  /** Colour of the outline while the field is not focused. */
  outlineColor: string;
  labelColor: string;
  isFocused: boolean;
  /** Colour of the outline while the field is focused. */
  activeColor: string;
  style?: StyleProp<TextStyle>;
  trailing?: ReactNode;
}

/** A text field with an outline. The label lies inside the empty field, and moves up onto the outline on focus or when there is text. */
export function OutlinedField({ label, outlineColor, labelColor, isFocused, activeColor, style, trailing, ...field }: OutlinedFieldProps) {
  const isRaised = isFocused || Boolean(field.value);
  const [raise] = useState(() => new Animated.Value(isRaised ? 1 : 0));
  useEffect(() => {
    Animated.timing(raise, { toValue: isRaised ? 1 : 0, duration: 150, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [raise, isRaised]);

  const { colors, fonts } = getTheme();
  const { color, textAlign, fontSize, fontFamily, lineHeight, letterSpacing, ...boxStyle } = StyleSheet.flatten(style) ?? {};
  const outline = isFocused ? activeColor : outlineColor;
  return (
    <View style={[styles.box, { borderColor: outline, backgroundColor: colors.white }, isFocused && styles.focusedBox, boxStyle]}>
      <TextInput
        {...field}
        accessibilityLabel={label || field.accessibilityLabel}
        style={[
          styles.input,
          isFocused && styles.focusedInput,
          { color, textAlign, letterSpacing },
          fontSize ? { fontSize, lineHeight } : null,
          fontFamily ? { fontFamily } : null,
        ]}
      />
      {trailing}
      {label ? (
        <Animated.Text
          aria-hidden
          numberOfLines={1}
          style={[
            styles.label,
            isFocused && styles.focusedLabel,
            scaleTextStyle({ fontFamily: fonts.regular, fontSize: 16, lineHeight: 24, color: labelColor, backgroundColor: colors.white }),
            {
              transform: [
                { translateY: raise.interpolate({ inputRange: [0, 1], outputRange: [0, -28] }) },
                { scale: raise.interpolate({ inputRange: [0, 1], outputRange: [1, 0.78] }) },
              ],
            },
          ]}
        >
          {label}
        </Animated.Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', minHeight: 56, borderWidth: 1, borderRadius: 4, paddingRight: 14 },
  focusedBox: { borderWidth: 2, paddingRight: 13 },
  input: {
    flex: 1,
    minWidth: 0,
    borderWidth: 0,
    marginBottom: 0,
    paddingHorizontal: 14,
    paddingVertical: 15,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  focusedInput: { paddingHorizontal: 13, paddingVertical: 14 },
  label: {
    position: 'absolute',
    left: 10,
    top: 15,
    maxWidth: '80%',
    paddingHorizontal: 4,
    transformOrigin: 'left center',
    pointerEvents: 'none',
  },
  focusedLabel: { left: 9, top: 14 },
});
