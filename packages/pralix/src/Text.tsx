import { scaleTextStyle } from '@kelvo/platform/textScale';
import { typography } from '@kelvo/theme';
import { Text as PlatformText, type TextProps } from 'react-native';

export const Text = ({ style, ...rest }: TextProps) => (
  <PlatformText {...rest} style={scaleTextStyle([{ fontFamily: typography.regular }, style])} />
);
