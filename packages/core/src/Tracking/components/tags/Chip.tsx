/*
 * Draws a rounded button with a label in one of three looks: selected, unselected, or neutral for
 * a chip that can't be selected. The look follows from `isSelected` alone, and `disabled` only
 * fades it.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet } from 'react-native';

import { Button } from '../../../UI/buttons';
import { Text } from '../../../UI/text';

interface ChipProps {
  label: string;
  /** Omitted for a chip that opens something instead of being selected. */
  isSelected?: boolean;
  disabled: boolean;
  onPress: () => void;
  testID?: string;
}

/**
 * The horizontal tag container derives its height from these two: 2 * (34 + 2 * 3) + 20 = 100.
 * Changing them here resizes it as well.
 */
export const CHIP_HEIGHT = 34;
export const CHIP_MARGIN = 3;

export function Chip({ label, isSelected, disabled, onPress, testID }: ChipProps) {
  const { colors, fonts } = getTheme();
  // Compares with `false` on purpose: an omitted `isSelected` is not unselected, and gives the
  // chip the primary colours on white.
  const isUnselected = isSelected === false;
  const ink = isUnselected ? colors.darkGrey : colors.primaryDark;
  // Undefined for a neutral chip, which is then not announced as a toggle.
  const pressed: object = { 'aria-pressed': isSelected };
  return (
    <Button
      {...pressed}
      testID={testID}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.chip,
        { borderColor: isUnselected ? colors.darkGrey : colors.primary, backgroundColor: isSelected ? colors.primary : colors.white },
        disabled && styles.disabled,
      ]}
    >
      <Text
        numberOfLines={1}
        style={[
          styles.label,
          { color: isSelected ? colors.white : ink, fontFamily: isSelected ? fonts.semibold : fonts.regular },
          disabled && styles.untouched,
        ]}
      >
        {label}
      </Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: CHIP_HEIGHT,
    maxWidth: '100%',
    margin: CHIP_MARGIN,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: CHIP_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0x50 / 0xff },
  // The text of a disabled button still receives touches, which would keep the user from scrolling the page there.
  untouched: { pointerEvents: 'none' },
  label: { fontSize: 13, lineHeight: 18 },
});
