import { getTheme } from '@kelvo/theme';
import { Platform, Switch as PlatformSwitch, type SwitchProps } from 'react-native';

export function Switch({ value = false, style, ...rest }: SwitchProps) {
  const { colors } = getTheme();
  // In browsers this prop sets the thumb's colour while the switch is on. React Native's types lack it.
  const whileOn: object = { activeThumbColor: colors.primary };
  return (
    <PlatformSwitch
      {...whileOn}
      value={value}
      thumbColor={value ? colors.primary : colors.ultraLightGrey}
      trackColor={{ true: `${colors.primary}50`, false: colors.mediumGrey }}
      {...rest}
      style={[Platform.OS === 'web' && { height: 26 }, style]} // as high as on a phone: the browser's default is too small for a finger
    />
  );
}
