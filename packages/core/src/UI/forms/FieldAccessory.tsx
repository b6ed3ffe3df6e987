import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../../Language';
import { Touchable } from '../buttons/Touchable';
import { Icon, type IconName } from '../icons';
import { Text } from '../text';

/** What stands at the right end of a text field: a text button, or an icon that shows and hides a password. */
export interface FieldAccessoryProps {
  textButton?: string;
  onTextButtonPressed?: () => void;
  textButtonTestID?: string;
  textButtonAccessibilityLabel?: string;
  passwordInvisible?: boolean;
  togglePasswordVisibility?: () => void;
}

export function FieldAccessory({
  icon,
  color,
  size,
  textButton,
  onTextButtonPressed,
  textButtonTestID,
  textButtonAccessibilityLabel,
  passwordInvisible = false,
  togglePasswordVisibility,
}: FieldAccessoryProps & { icon?: IconName; color: string; size: number }) {
  const { formatMessage } = useIntl();
  if (textButton) {
    return (
      <Touchable
        hitSlop={12}
        onPress={onTextButtonPressed}
        testID={textButtonTestID}
        accessibilityLabel={textButtonAccessibilityLabel ?? textButton}
      >
        <Text type="small" style={{ color: getTheme().colors.sea }}>
          {textButton}
        </Text>
      </Touchable>
    );
  }
  const box = [styles.icon, { width: size, height: size }];
  const drawing = icon && <Icon name={icon} size={size} color={color} />;
  if (!drawing || !togglePasswordVisibility) {
    return <View style={box}>{drawing}</View>;
  }
  const label = passwordInvisible
    ? formatMessage({ id: 'passwordField.show', defaultMessage: 'Show password' })
    : formatMessage({ id: 'passwordField.hide', defaultMessage: 'Hide password' });
  return (
    <Touchable hitSlop={12} onPress={togglePasswordVisibility} accessibilityLabel={label} style={box}>
      {drawing}
    </Touchable>
  );
}

const styles = StyleSheet.create({ icon: { alignItems: 'center', justifyContent: 'center' } });
