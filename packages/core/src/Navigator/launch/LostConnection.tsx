import { getTheme } from '@kelvo/theme';
import Svg, { Circle, Path } from 'react-native-svg';

/** A cloud whose plug has come off. */
export function LostConnection() {
  const { colors } = getTheme();
  return (
    <Svg aria-hidden width={80} height={80} viewBox="0 0 80 80" fill="none">
      <Circle cx={40} cy={40} r={38} fill={colors.primaryOpacity10} />
      <Path
        d="M26 42a9 9 0 0 1 1-18 13 13 0 0 1 24-3 11 11 0 0 1 4 21Z"
        fill={colors.white}
        stroke={colors.dusk}
        strokeWidth={2.5}
        strokeLinejoin="round"
      />
      <Path
        d="M40 42v6M36 54v4M44 54v4M34 58h12v4a6 6 0 0 1-12 0ZM40 68v6"
        stroke={colors.orangeRed}
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
