import { getTheme } from '@kelvo/theme';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export interface CheckBoxProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  /** Turns the check box into a radio button, for lists in which only one option can be selected. */
  isRound?: boolean;
  disabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  /** The `nativeID` of the text beside the box. That text becomes the accessible name of the box. */
  textID?: string;
}

export function CheckBox({ value, onValueChange, isRound = false, disabled = false, testID, accessibilityLabel, textID }: CheckBoxProps) {
  const { colors } = getTheme();
  const web: object = {
    'aria-labelledby': textID,
    // React Native handles only Enter, but the space bar must toggle a check box, too.
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === ' ' && !disabled) {
        event.preventDefault(); // else the page scrolls
        onValueChange(!value);
      }
    },
  };
  return (
    <Pressable
      {...web}
      role={isRound ? 'radio' : 'checkbox'}
      aria-checked={value}
      disabled={disabled}
      testID={testID}
      accessibilityLabel={textID ? undefined : accessibilityLabel}
      onPress={() => {
        onValueChange(!value);
      }}
      style={styles.touchArea}
    >
      <View
        style={[
          styles.box,
          isRound && styles.round,
          { borderColor: value ? colors.sea : colors.mediumGrey, backgroundColor: value ? colors.sea : colors.white },
        ]}
      >
        {value && (
          <Svg aria-hidden width={16} height={16} viewBox="0 0 16 16" fill="none">
            <Path d="M3 8.5l3.4 3.4L13 4.6" stroke={colors.white} strokeWidth={2.4} strokeLinecap="round" strokeLinejoin="round" />
          </Svg>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The padding makes the touch area large enough for a finger. The negative margin keeps the layout as it would be without it.
  touchArea: { padding: 10, margin: -10 },
  box: { width: 24, height: 24, borderWidth: 2, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  round: { borderRadius: 12 },
});
