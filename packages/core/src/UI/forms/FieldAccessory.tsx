import { getTheme } from '@kelvo/theme';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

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

/** For screen readers only: sighted users see the eye. */
const german = { show: 'Passwort anzeigen', hide: 'Passwort verbergen' };
const english = { show: 'Show password', hide: 'Hide password' };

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
  const { show, hide } = useIntl().locale === 'de' ? german : english;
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
  return (
    <Touchable hitSlop={12} onPress={togglePasswordVisibility} accessibilityLabel={passwordInvisible ? show : hide} style={box}>
      {drawing}
    </Touchable>
  );
}

const styles = StyleSheet.create({ icon: { alignItems: 'center', justifyContent: 'center' } });
