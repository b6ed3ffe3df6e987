import { typography } from '@kelvo/theme';
import { Text as PlatformText, type TextProps } from 'react-native';

import { scaledText } from './scaledText';

export const Text = ({ style, ...rest }: TextProps) => (
  <PlatformText {...rest} style={scaledText([{ fontFamily: typography.regular }, style])} />
);
