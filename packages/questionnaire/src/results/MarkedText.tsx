import { ColorText } from '@kelvo/core/UI/markup';
import { getTheme } from '@kelvo/theme';
import { type StyleProp, type ViewStyle } from 'react-native';

/** Text with our markup that looks like the plain text around it. */
export function MarkedText({ children, style }: { children: string; style?: StyleProp<ViewStyle> }) {
  const { color, normal } = getTheme().typography;
  return (
    <ColorText style={style} regularTextStyle={[normal, { color }]} coloredTextStyle={normal}>
      {children}
    </ColorText>
  );
}
