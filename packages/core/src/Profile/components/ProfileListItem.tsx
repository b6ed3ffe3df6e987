/*
 * Draws a row in one of two forms, chosen by switchButton. A link row is a single button with a
 * chevron, while a switch row holds a pressable label and a switch that report to the same
 * handler. The row keeps no state, so the parent has to pass the changed value back.
 */
import { getTheme } from '@kelvo/theme';
import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '../../UI/buttons';
import { Switch } from '../../UI/controls';
import { Icon } from '../../UI/icons';
import { Text } from '../../UI/text';

interface ItemProps {
  text: string;
  testID?: string;
  warning?: boolean;
  hideBottomBorder?: boolean;
  disabled?: boolean;
  hidden?: boolean;
}

/**
 * Leaving switchButton out means a link, which lets TypeScript tell the two kinds of props apart.
 */
interface LinkProps extends ItemProps {
  onPress?: () => void;
  switchButton?: false;
}

interface SwitchProps extends ItemProps {
  switchButton: true;
  value: boolean;
  /** Receives the new value. */
  onPress: (value: boolean) => void;
}

/** A menu row that opens a page or has a switch. */
export function ProfileListItem(props: LinkProps | SwitchProps) {
  const { text, testID, warning, hideBottomBorder, disabled, hidden } = props;
  const { colors } = getTheme();
  if (hidden) {
    return null;
  }
  // Drawn unless the caller opts out. The false that results otherwise is ignored in a style list.
  const border = !hideBottomBorder && { borderBottomWidth: 1, borderBottomColor: colors.lightGrey };
  const row = [styles.row, { backgroundColor: colors.white }, border, disabled && styles.faded];
  // In a link row the text itself takes the free width and pushes the chevron to the edge. In a
  // switch row the pressable around it does that.
  const label = (
    <Text style={[styles.text, !props.switchButton && styles.wide, { color: warning ? colors.carrotRed : colors.black }]}>{text}</Text>
  );
  if (props.switchButton) {
    // Read inside the branch, where the props are narrowed and onPress is known to take a boolean.
    // The label passes the negated value, the switch its new one.
    const { value, onPress } = props;
    return (
      <View style={row}>
        {/* Only enlarges the touch area of the switch, which is the control for keyboards and screen readers. */}
        <Pressable tabIndex={-1} disabled={disabled} style={styles.label} onPress={() => onPress(!value)}>
          {label}
        </Pressable>
        <Switch testID={testID} accessibilityLabel={text} disabled={disabled} value={value} onValueChange={onPress} />
      </View>
    );
  }
  return (
    <Button testID={testID} disabled={disabled} onPress={props.onPress} style={row}>
      {label}
      <Icon name="chevronRight" size={16} color={colors.mediumGrey} />
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50, paddingHorizontal: 16 },
  label: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  wide: { flex: 1 },
  text: { fontSize: 16, lineHeight: 22, paddingVertical: 8 },
  faded: { opacity: 0.15 },
});
