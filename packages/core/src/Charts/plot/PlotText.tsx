import { scaleTextStyle } from '@kelvo/platform/textScale';
import { getTheme } from '@kelvo/theme';
import { Text } from 'react-native-svg';

import { useScales } from './scales';

interface PlotTextProps {
  /** Position on the x scale. The text is centred on it. */
  date: number;
  /** Position on the y scale of the text's baseline. */
  value: number;
  /** Moves the text down by this many points. */
  dy?: number;
  color: string;
  size?: number;
  children: string | number;
}

/** A text inside a plot. Like all other texts, it follows the text size set by the user. */
export function PlotText({ date, value, dy, color, size = 12, children }: PlotTextProps) {
  const { x, y } = useScales();
  return (
    <Text
      x={x(date)}
      y={y(value)}
      dy={dy}
      textAnchor="middle"
      fill={color}
      fontSize={scaleTextStyle({ fontSize: size }).fontSize}
      fontFamily={getTheme().fonts.regular}
    >
      {children}
    </Text>
  );
}
