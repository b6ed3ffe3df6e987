/*
 * Shows the current label as a coloured pill, which opens a menu of the allowed labels below it.
 * Only the open state is kept here. A choice goes to `onChange`, and the pill changes when the
 * parent passes the new `value`.
 */
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { BottomSheetTouchable, Button } from '../../../UI/buttons';
import { Icon } from '../../../UI/icons';
import { Text } from '../../../UI/text';
import { type FoodItemCategory } from '../../articleTypes';
import { labelColors } from './FoodItemLabel';
import { labelText } from '../model/foodRating';

interface LabelDropdownProps {
  value: FoodItemCategory | '';
  /**
   * Shown in the given order. The caller leaves out labels that the user may not choose, and if
   * `value` is not among them, no option is highlighted.
   */
  options: readonly FoodItemCategory[];
  onChange: (label: FoodItemCategory) => void;
}

/** Lets the user choose how well they tolerate a food. The open menu covers the content below. */
export function LabelDropdown({ value, options, onChange }: LabelDropdownProps) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const [isOpen, setOpen] = useState(false);
  const { ground = colors.dusk2, ink } = labelColors(value);
  const isExpanded: object = { 'aria-expanded': isOpen, 'aria-haspopup': 'true' };
  // Used for the pill and for the options. Only the label is handed to `labelText`, so no serving
  // size is included.
  const text = (label: FoodItemCategory | '', color: string) => (
    <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.text, { color }]}>
      {labelText(formatMessage, { label })}
    </Text>
  );
  // The `hitSlop` of 8 on each side extends the pill's minimum height of 32 to a touch height of
  // 48.
  return (
    <View>
      <Button
        {...isExpanded}
        testID="foodLabel_dropdown"
        hitSlop={8}
        onPress={() => {
          setOpen(!isOpen);
        }}
        style={[styles.pill, { backgroundColor: ground }]}
      >
        {text(value, ink)}
        <View style={isOpen && styles.turned}>
          <Icon name="chevronDown" size={14} color={ink} />
        </View>
      </Button>
      {isOpen && (
        <View style={[styles.menu, { backgroundColor: colors.white }]}>
          {options.map((label) => {
            // Only the current option has its category's colours. With `risky` selected, that row
            // is black on yellow and the others are black on white.
            const own = label === value ? labelColors(label) : { ground: colors.white, ink: colors.black };
            const isSelected: object = { 'aria-pressed': label === value };
            return (
              <BottomSheetTouchable
                key={label}
                {...isSelected}
                testID={`foodLabel_${label}`}
                onPress={() => {
                  // The menu closes first and the choice is reported after that. Picking the
                  // current label again also calls `onChange`.
                  setOpen(false);
                  onChange(label);
                }}
                style={[styles.option, { backgroundColor: own.ground }]}
              >
                {text(label, own.ink)}
              </BottomSheetTouchable>
            );
          })}
        </View>
      )}
    </View>
  );
}

/**
 * The menu is positioned absolutely, so opening it doesn't move the content below. Its top of 36
 * leaves a gap of 4 under a pill of 32, and `left` and `right` of 0 give it the pill's width.
 * Hiding the overflow clips the coloured option to the rounded corners.
 */
const styles = StyleSheet.create({
  pill: { flexDirection: 'row', gap: 8, minWidth: 112, minHeight: 32, paddingHorizontal: 12, borderRadius: 16 },
  text: { fontSize: 14, lineHeight: 18 },
  turned: { transform: [{ rotate: '180deg' }] },
  menu: {
    position: 'absolute',
    top: 36,
    left: 0,
    right: 0,
    borderRadius: 8,
    overflow: 'hidden',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
  },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
});
