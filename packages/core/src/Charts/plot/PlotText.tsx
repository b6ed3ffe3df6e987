import { scaledText } from '@kelvo/platform/textScale';
import { getTheme } from '@kelvo/theme';
import { Text } from 'react-native-svg';

import { useScales } from './scales';

interface PlotTextProps {
  /** The middle of the text. */
  date: number;
  /** The text stands on this value. */
  value: number;
  /** Moves it down, in points. */
  dy?: number;
  color: string;
  size?: number;
  children: string | number;
}

/** Like other texts it follows the text size that the user has set. */
export function PlotText({ date, value, dy, color, size = 12, children }: PlotTextProps) {
  const { x, y } = useScales();
  return (
    <Text
      x={x(date)}
      y={y(value)}
      dy={dy}
      textAnchor="middle"
      fill={color}
      fontSize={scaledText({ fontSize: size }).fontSize}
      fontFamily={getTheme().fonts.regular}
    >
      {children}
    </Text>
  );
}
