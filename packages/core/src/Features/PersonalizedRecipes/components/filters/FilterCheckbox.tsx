/*
 * Shows one filter option as a row, in one of two forms. An ordinary row has a checkbox and
 * reports the wanted state through `onChange`; a locked one shows a lock and opens `FilterModal`
 * instead.
 */
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { useId } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Lock } from '../../../../Images/Recipe';
import { ScreenNames } from '../../../../Routes';
import { Button } from '../../../../UI/buttons';
import { CheckBox } from '../../../../UI/controls';
import { Text } from '../../../../UI/text';

interface FilterCheckboxProps {
  title: string;
  isActive: boolean;
  /**
   * A locked option never calls `onChange`, and its `isActive` has no effect on how it looks.
   */
  isLocked: boolean;
  onChange: (isActive: boolean) => void;
}

/** Shows `isActive` and has no state of its own: an allergy that could not be saved must not look as if it were. */
export function FilterCheckbox({ title, isActive, isLocked, onChange }: FilterCheckboxProps) {
  const { colors } = getTheme();
  const navigation = useNavigation();
  // Links the text to the checkbox. The hooks must stay above the return for locked options, since
  // React needs the same hooks in each render, even if `isLocked` changes.
  const textID = useId();
  const name = <Text style={{ color: isActive || isLocked ? colors.black : colors.blackOpacity60 }}>{title}</Text>;
  if (isLocked) {
    // Tells screen readers that a locked filter is on, which the lock alone doesn't say.
    const pressed: object = { 'aria-pressed': true };
    return (
      <Button
        {...pressed}
        testID="recipe_filter_locked"
        onPress={() => {
          navigation.navigate(ScreenNames.FilterModal);
        }}
        style={styles.row}
      >
        <View style={styles.name}>{name}</View>
        <Lock />
      </Button>
    );
  }
  // Reports the opposite of the `isActive` prop, so the text and the checkbox do the same.
  const toggle = () => {
    onChange(!isActive);
  };
  return (
    <View style={styles.row}>
      {/* The checkbox is the actual control. The text only enlarges the touch area. */}
      <Pressable nativeID={textID} tabIndex={-1} onPress={toggle} style={styles.name}>
        {name}
      </Pressable>
      <CheckBox value={isActive} onValueChange={toggle} textID={textID} testID="recipe_filter_option" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingLeft: 50, paddingRight: 16 },
  name: { flex: 1, minHeight: 48, justifyContent: 'center', paddingVertical: 8, paddingRight: 16 },
});
