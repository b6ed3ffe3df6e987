/*
 * Draws control icons and check marks, plus a larger questionnaire picture. Paths used more than
 * once are kept as constants, and the shared badge is scaled to fit each canvas.
 */
import { G, Path } from 'react-native-svg';

import { drawing, type Drawing } from '../drawing';
import { badge } from '../parts/badge';

/**
 * Only the path differs between arrows, so colour, line width and round ends stay the same for
 * them.
 */
const arrow = (d: string): Drawing =>
  drawing(24, 24, ({ primary }) => <Path d={d} stroke={primary} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />);

export const ArrowDownSvg = arrow('M6 9l6 6 6-6');
export const ArrowUpSvg = arrow('M6 15l6-6 6 6');

/**
 * Unlike its neighbours, this icon reads a colour from the second argument. The primary colour
 * steps in when that is null or undefined, but not for an empty string.
 */
export const CloseSvg = drawing(24, 24, ({ primary }, { color }) => (
  <Path d="M5 5l14 14M19 5L5 19" stroke={color ?? primary} strokeWidth={2.5} strokeLinecap="round" />
));

/**
 * A closed outline in 32-unit coordinates, meant to be filled, not a line to be stroked like the
 * white check mark.
 */
const check = 'M9.3 16.4l1.7-1.7 3.6 3.6 7-7.7 1.8 1.6-8.7 9.6Z';

/**
 * The badge is made for 24 units, and 24 × 1.333 gives about 32. The check already uses 32 units,
 * so it must stay unscaled.
 */
export const CheckMarkGreenSvg = drawing(32, 32, ({ primary }) => (
  <>
    <Path d={badge} transform="scale(1.333)" fill={primary} />
    <Path d={check} fill="#fff" stroke="#fff" strokeWidth={0.4} />
  </>
));

export const CheckMarkWhiteSvg = drawing(32, 32, () => (
  <Path d="M6 17l7 7L26 9" stroke="#fff" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
));

/**
 * Serves as both the hole in the white disc and the coloured shape that fills it, so the two edges
 * always coincide.
 */
const triangle = 'M28 24.5c0-2.7 2.8-4.3 5.1-3L51 33.4a3 3 0 0 1 0 5.2L33.1 50.5c-2.3 1.3-5.1-.3-5.1-3Z';

export const PlayIconSvg = drawing(72, 72, ({ primary }) => (
  <G opacity={0.9}>
    <Path d={`M36 0a36 36 0 1 1 0 72 36 36 0 0 1 0-72Z${triangle}`} fill="#fff" fillRule="evenodd" />
    <Path d={triangle} fill={primary} />
  </G>
));

/**
 * The badge grows from 24 to 88 units, as 24 × 3.667 is about 88. The clipboard turns around its
 * upper left corner, and the pen has its own rotation and comes last, so it lies on top.
 */
export const QuestionnareSvg = drawing(88, 88, ({ primary }) => (
  <>
    <Path d={badge} transform="scale(3.667)" fill="#fff" />
    <G transform="rotate(-12.726 29.845 30.978)">
      <Path
        d="M31.2 31h21a1.3 1.3 0 0 1 1.3 1.3V62a1.3 1.3 0 0 1-1.3 1.3h-21A1.3 1.3 0 0 1 29.8 62V32.3A1.3 1.3 0 0 1 31.2 31Z"
        fill={primary}
      />
      <Path d="M37.5 28h8.5a1.5 1.5 0 0 1 1.5 1.5v4H36v-4a1.5 1.5 0 0 1 1.5-1.5Z" fill="#0E103A" />
      <G stroke="#fff" strokeLinecap="round" strokeLinejoin="round">
        <Path d="M41.7 37l5 1.5v4c0 3.5-2.5 5.5-5 6.5-2.5-1-5-3-5-6.5v-4ZM39.4 43l1.8 1.8 3-3.3" strokeWidth={1.553} />
        <Path d="M34.5 53h14.5M34.5 56.5h14.5M34.5 60h8" strokeWidth={1.344} />
      </G>
    </G>
    <G transform="rotate(14 24 50)">
      <Path d="M21.5 36a2.5 2.5 0 0 1 5 0v21L24 62l-2.5-5Z" fill="#000" />
      <Path d="M21.5 40h5" stroke="#fff" />
    </G>
  </>
));
