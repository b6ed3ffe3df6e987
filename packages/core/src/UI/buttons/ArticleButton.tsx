import { refuseTaps } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Text } from '../text';
import { Touchable, type TouchableProps } from './Touchable';

export interface ArticleButtonProps extends Omit<TouchableProps, 'children'> {
  text?: string;
  /** "filled", "underlined", or plain text for any other value. */
  type?: string;
  /** Background of a filled button, text colour of the others. */
  color?: string;
}

/** The button of articles, goals and dialogs. */
export function ArticleButton({
  text,
  type = 'filled',
  color,
  disabled = false,
  accessibilityLabel,
  onPress,
  ...rest
}: ArticleButtonProps) {
  const { colors, fonts } = getTheme();
  const own = color ?? colors.primary;
  const isFilled = type === 'filled';
  const boxes: Record<string, ViewStyle> = {
    filled: { backgroundColor: own },
    underlined: { borderBottomWidth: 1, borderBottomColor: colors.sea, borderRadius: 0 },
  };
  const press: TouchableProps['onPress'] = (event) => {
    refuseTaps(event.currentTarget); // a double tap must not trigger the action twice
    onPress?.(event);
  };
  return (
    <Touchable activeOpacity={0.75} disabled={disabled} accessibilityLabel={text || accessibilityLabel} {...rest} onPress={press}>
      <View style={[styles.box, boxes[type], disabled && styles.disabled]}>
        <Text style={[styles.label, { fontFamily: fonts.sourceCodeProBold, color: isFilled ? colors.white : own }]}>{text}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 48, paddingVertical: 12, paddingHorizontal: 16, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.3 },
  label: { textTransform: 'uppercase', textAlign: 'center' },
});
