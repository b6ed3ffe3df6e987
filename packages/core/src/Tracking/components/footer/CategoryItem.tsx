/*
 * Draws one round button of the category row: a circle around the icon passed as children, with a
 * tick on top if the category is tracked. It keeps no state, so the row decides what is selected
 * and tracked.
 */
import { labelFromTrackingCategoryType } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TrackedIndicator } from '../../../Images/Tracking';
import { useFormatMessage } from '../../../Language';
import { Button } from '../../../UI/buttons';

interface CategoryItemProps {
  /** The category, or "reordering". */
  name: string;
  size: number;
  isSelected?: boolean;
  isTracked?: boolean;
  color?: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The space on either side of the circle. The row also needs it to work out how far to scroll.
 */
export const ITEM_MARGIN = 5;

export function CategoryItem({ name, size, isSelected, isTracked = false, color, onPress, children }: CategoryItemProps) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const label = labelFromTrackingCategoryType(name) ?? ({ id: 'addtracking.categories.activateOrDeactivate' } as const);
  // Without `isSelected`, the value is undefined and the button isn't announced as a toggle.
  const state: object = { 'aria-pressed': isSelected };
  const category = formatMessage(label);
  // Only the circle grows, so the neighbours keep their places: with a size of 56 it becomes 60
  // wide, inside a button of 66 by 68.
  const diameter = isSelected ? size + 4 : size;
  return (
    <Button
      {...state}
      testID={name}
      accessibilityLabel={isTracked ? formatMessage({ id: 'addtracking.categories.filledIn' }, { category }) : category}
      onPress={onPress}
      style={{ width: size + 2 * ITEM_MARGIN, height: size + 12 }}
    >
      <View
        style={[
          styles.circle,
          { width: diameter, height: diameter, borderRadius: diameter / 2 },
          { backgroundColor: color ?? (isSelected ? colors.primary : colors.white) },
        ]}
      >
        {children}
      </View>
      {isTracked && (
        <View style={styles.tick}>
          <TrackedIndicator width={22} height={22} />
        </View>
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  tick: { position: 'absolute', top: 2, right: 2 },
});
