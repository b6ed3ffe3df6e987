/*
 * Draws the content of one row in the reordering list: the name, a switch and the drag handle. The
 * drag props come from the surrounding list row: `hold` goes on the name and `handle` on the icon,
 * while the switch between them gets neither.
 */
import { type TrackingCategoryElement } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type ViewStyle } from 'react-native';

import { DragHandle } from '../../../Images/Tracking';
import { Switch } from '../../../UI/controls';
import { Text } from '../../../UI/text';
import { type DragRow } from './DragListRow';

interface RowProps {
  data: TrackingCategoryElement;
  label: string;
  row: DragRow;
  onSwitch: (isActive: boolean) => void;
}

/**
 * Not applied here: the row fills its container, so this height takes effect only where a list is
 * given it.
 */
export const ROW_HEIGHT = 44;

export function Row({ data, label, row, onSwitch }: RowProps) {
  const { colors } = getTheme();
  // `isHeld` becomes true only when the drag has a target place, not at the first touch.
  const { isHeld, hold, handle } = row;
  const [scale] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // A new animation on the same value stops the running one, so a row that is released early
    // shrinks from the size it has reached.
    Animated.timing(scale, { toValue: isHeld ? 1.03 : 1, duration: 300, easing: Easing.bounce, useNativeDriver: false }).start();
  }, [isHeld, scale]);
  return (
    <Animated.View style={[styles.row, { backgroundColor: isHeld ? colors.ibdGreeen : colors.white, transform: [{ scale }] }]}>
      <View {...hold} style={styles.name}>
        <Text type="small" style={{ color: colors.darkGrey }}>
          {label}
        </Text>
      </View>
      <Switch accessibilityLabel={label} value={data.isActive} onValueChange={onSwitch} />
      <View {...handle} testID={`drag_${data.categoryType}`} style={styles.handle}>
        <DragHandle color={colors.mediumGrey} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  name: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  // `touchAction: 'none'` keeps the browser from scrolling when a touch starts on the handle.
  handle: {
    alignSelf: 'stretch',
    paddingHorizontal: 16,
    justifyContent: 'center',
    touchAction: 'none',
    cursor: 'grab',
  } as unknown as ViewStyle,
});
