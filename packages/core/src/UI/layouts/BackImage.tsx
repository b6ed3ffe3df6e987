import { getTheme } from '@kelvo/theme';
import Svg, { Path } from 'react-native-svg';

/** The back arrow of the header bar: dark on a white background, white on any other. */
export function BackImage({ onWhite }: { onWhite: boolean }) {
  const { colors } = getTheme();
  return (
    <Svg aria-hidden width={13.5} height={24} viewBox="0 0 13.5 24" fill="none">
      <Path
        d="M11.5 2 2 12l9.5 10"
        stroke={onWhite ? colors.dusk2 : colors.white}
        strokeWidth={2.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
