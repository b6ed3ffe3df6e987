import { getTheme } from '@kelvo/theme';
import Svg, { Path } from 'react-native-svg';

export function Star({ size, isSelected }: { size: number; isSelected: boolean }) {
  const { colors } = getTheme();
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24">
      <Path
        d="M12 2.9l2.7 6.2 6.7.6-5.1 4.5 1.5 6.6L12 17.4l-5.8 3.4 1.5-6.6-5.1-4.5 6.7-.6Z"
        fill={isSelected ? colors.sunFlowerYellow : 'none'}
        stroke={isSelected ? colors.sunFlowerYellow : colors.mediumGrey}
        strokeWidth={1.6}
        strokeLinejoin="round"
      />
    </Svg>
  );
}
