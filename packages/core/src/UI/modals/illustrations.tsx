/*
 * Draws two decorative pictures as inline SVG that share one frame and one downward shift. Most
 * colours come from the theme at render time, and shapes that come later in the markup cover
 * earlier ones, so their order matters.
 */
import { getTheme } from '@kelvo/theme';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

/**
 * The ratio equals that of the `viewBox`, so the height follows the width without empty edges: 343
 * wide gives 190 high, 686 gives 380. Screen readers skip the picture.
 */
const frame = { 'aria-hidden': true, width: '100%', viewBox: '0 0 343 190', style: { aspectRatio: 343 / 190 } } as const;
/** Moves the drawings down, because the dots for the dialog's steps cover the upper edge of the picture. */
const BELOW_DOTS = 10;

/** A letter with the user's data in it. */
export function EmailDataPicture() {
  // The shifted circle ends at 108 + 64 + 10 = 182 of 190, so a shift above 18 would cut it off.
  const { colors } = getTheme();
  return (
    <Svg {...frame}>
      <Rect width={343} height={190} fill={colors.ice} />
      <G y={BELOW_DOTS}>
        <Circle cx={172} cy={108} r={64} fill={colors.ibdGreeen} />
        <Path d="M112 92 172 52l60 40v62a8 8 0 0 1-8 8H120a8 8 0 0 1-8-8Z" fill={colors.primaryDark} />
        <Rect x={128} y={48} width={88} height={84} rx={6} fill={colors.white} />
        <G stroke={colors.primary} strokeWidth={5} strokeLinecap="round">
          <Path d="M142 66h36M142 80h60M142 94h60" />
        </G>
        <Path d="M112 94v60a8 8 0 0 0 8 8h104a8 8 0 0 0 8-8V94l-54 37a11 11 0 0 1-12 0Z" fill={colors.primary} />
        <Path d="M116 159l46-31M228 159l-46-31" stroke={colors.primaryDark} strokeWidth={2.5} strokeLinecap="round" />
      </G>
    </Svg>
  );
}

/** A profile that is about to be thrown away. */
export function DeleteProfilePicture() {
  const { colors } = getTheme();
  // The bin is drawn after the tilted profile card and hides its lower edge, which makes the card
  // look half inside.
  return (
    <Svg {...frame}>
      <Rect width={343} height={190} fill="#FFF1EF" />
      <G y={BELOW_DOTS}>
        <Circle cx={172} cy={108} r={64} fill="#FFDCD7" />
        <G transform="rotate(-9 172 74)">
          <Rect x={130} y={38} width={84} height={76} rx={8} fill={colors.white} />
          <Circle cx={172} cy={64} r={12} fill={colors.dusk2} />
          <Path d="M148 100a24 18 0 0 1 48 0Z" fill={colors.dusk2} />
        </G>
        <Path d="M126 106h92l-7 54a9 9 0 0 1-9 8h-60a9 9 0 0 1-9-8Z" fill={colors.carrotRed} />
        <Rect x={118} y={98} width={108} height={12} rx={6} fill={colors.raspberryRed} />
        <Path d="M153 122l3 32M172 122v32M191 122l-3 32" stroke={colors.white} strokeWidth={5} strokeLinecap="round" />
      </G>
    </Svg>
  );
}
