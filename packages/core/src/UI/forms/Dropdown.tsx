import { getTheme } from '@kelvo/theme';
import { useEffect, useId, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BottomSheetTouchable } from '../buttons';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons';
import { Text } from '../text';
import { useMenuKeys } from './useMenuKeys';
import { useRaisedViews } from './useRaisedViews';

export interface DropdownOption {
  value: string;
  text: string;
}

interface DropdownBaseProps {
  value?: string;
  placeholder?: string;
  /** Called with each choice. Also called with `value` on mount and whenever `value`, `options` or this function changes. */
  onChange: (value: string) => void;
  testID?: string;
  accessibilityLabel?: string;
}

export type DropdownProps = DropdownBaseProps &
  (
    | { options?: undefined; optionTestID?: undefined; optionAccessibilityLabel?: undefined }
    | {
        options: readonly DropdownOption[];
        optionTestID: (value: string) => string;
        optionAccessibilityLabel: (value: string) => string;
      }
  );

const noOptions: readonly DropdownOption[] = [];

export function Dropdown({
  value,
  placeholder,
  onChange,
  options = noOptions,
  testID,
  accessibilityLabel,
  optionTestID,
  optionAccessibilityLabel,
}: DropdownProps) {
  const { colors } = getTheme();
  const [isOpen, setOpen] = useState(false);
  const [choice, setChoice] = useState<{ value?: string; options: unknown; onChange: unknown; selected?: DropdownOption }>();
  const menuId = useId();
  const field = useRef<View>(null);
  const root = useRaisedViews(isOpen);
  const keys = useMenuKeys(root, isOpen, setOpen);

  // The user's choice is shown until the parent passes another `value`, `options` or `onChange`.
  const isCurrent = choice?.value === value && choice?.options === options && choice.onChange === onChange;
  const selected = isCurrent ? choice.selected : options.find((option) => option.value === value);
  useEffect(() => {
    onChange(value ?? '');
  }, [value, options, onChange]);

  // React Native's types lack these roles and attributes.
  const opensMenu: object = { role: 'combobox', 'aria-controls': isOpen ? menuId : undefined, 'aria-haspopup': 'listbox' };
  const isMenu: object = { role: 'listbox' };
  const isRow: object = { role: 'option' };
  return (
    <View ref={root} {...keys}>
      <Touchable
        ref={field}
        {...opensMenu}
        aria-expanded={isOpen}
        activeOpacity={0.75}
        testID={testID}
        aria-label={placeholder || accessibilityLabel} // not the selected text, which is the field's value
        onPress={() => {
          setOpen(!isOpen);
        }}
        style={[styles.field, { borderColor: colors.lightGrey, backgroundColor: colors.white }]}
      >
        <Text numberOfLines={1} style={[styles.text, { color: selected?.value ? colors.black : colors.grey }]}>
          {selected?.text ?? placeholder}
        </Text>
        <View style={isOpen && styles.flipped}>
          <Icon name="chevronDown" size={20} color={colors.darkGrey} />
        </View>
      </Touchable>
      {isOpen && (
        <View style={[styles.menu, { backgroundColor: colors.white }]}>
          <ScrollView
            {...isMenu}
            nativeID={menuId}
            accessibilityLabel={placeholder || accessibilityLabel}
            keyboardShouldPersistTaps="handled"
            style={styles.rows}
          >
            {options.map((option) => (
              <BottomSheetTouchable
                key={option.value}
                {...isRow}
                aria-selected={option === selected}
                activeOpacity={0.5}
                testID={optionTestID?.(option.value)}
                accessibilityLabel={optionAccessibilityLabel?.(option.value)}
                onPress={() => {
                  field.current?.focus(); // the row unmounts, and without a focus keyboard users would start again at the top of the page
                  setOpen(false);
                  setChoice({ value, options, onChange, selected: option });
                  onChange(option.value);
                }}
                style={styles.row}
              >
                <Text numberOfLines={1} maxFontSizeMultiplier={1} style={{ color: colors.black }}>
                  {option.text}
                </Text>
              </BottomSheetTouchable>
            ))}
          </ScrollView>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, borderWidth: 1, borderRadius: 6 },
  text: { flex: 1 },
  flipped: { transform: [{ rotate: '180deg' }] },
  menu: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    borderRadius: 8,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.15,
    shadowRadius: 12,
    elevation: 8,
  },
  rows: { maxHeight: 350 },
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 10 },
});
