/*
 * Draws larger pictures for states in which a recipe, its picture or a change of filter is not
 * available. The first two use the theme's primary colour with fixed accents, while the plate is
 * drawn in a medium grey from the theme. Where shapes cross, the order of painting decides: the
 * padlock's body comes after its shackle and covers the ends, which reach 2 units into it.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';

/**
 * Also used for the Wi-Fi arcs. The slash across them is painted twice, in white at width 13 and
 * in pink at 6, which leaves a gap of (13 - 6) / 2 = 3.5 on both sides. The white must come after
 * the arcs to cut them, and before the pink.
 */
const ink = '#150B2C';
/**
 * Spread into stroked shapes. On a group, as with the plate and cutlery, the shapes inside inherit
 * it.
 */
const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Shown when recipes could not be loaded: a covered dish below a crossed-out Wi-Fi symbol. */
export const NothingServed = drawing(220, 170, ({ primary }) => (
  <>
    <Path d="M10 98C8 46 60 20 114 22s98 24 96 76-48 68-104 68S12 150 10 98Z" fill={primary} opacity={0.1} />
    <Path d="M58 126c0-30 22-50 52-50s52 20 52 50Z" fill="#3D72DF" />
    <Path d="M74 114c3-13 12-22 24-25" stroke="#fff" strokeWidth={4} {...round} />
    <Circle cx={110} cy={70} r={6} fill="#F09300" />
    <Rect x={44} y={126} width={132} height={9} rx={4.5} fill={ink} />
    <G stroke={ink} strokeWidth={5} {...round}>
      <Path d="M77 31a47 47 0 0 1 66 0M92 46a26 26 0 0 1 36 0" />
    </G>
    <Path d="M86 14l48 42" stroke="#fff" strokeWidth={13} {...round} />
    <Path d="M86 14l48 42" stroke="#EC7EB0" strokeWidth={6} {...round} />
  </>
));

/** For a filter that was set by the questionnaire and can't be changed: a funnel with a padlock. */
export const LockedFilter = drawing(343, 176, ({ primary }) => (
  <>
    <Path d="M44 98C44 46 108 18 176 20s124 26 122 80-60 68-128 68S44 152 44 98Z" fill={primary} opacity={0.1} />
    <Path d="M112 40h118a4 4 0 0 1 3 6.5l-46 50v36a4 4 0 0 1-2 3.5l-22 11a4 4 0 0 1-6-3.5v-47l-48-50a4 4 0 0 1 3-6.5Z" fill={primary} />
    <Path d="M186 108v-11a19 19 0 0 1 38 0v11" stroke={ink} strokeWidth={6} {...round} />
    <Rect x={177} y={106} width={56} height={46} rx={8} fill="#F5D176" />
    <Circle cx={205} cy={124} r={5.5} fill={ink} />
    <Path d="M205 126v11" stroke={ink} strokeWidth={5} {...round} />
    <Path d="M84 70v14M77 77h14M262 52v14M255 59h14" stroke={primary} strokeWidth={3} {...round} />
  </>
));

/** In place of a recipe's picture. */
export const PlatePlaceholder = drawing(120, 120, ({ colors }) => (
  <G stroke={colors.mediumGrey} strokeWidth={3} {...round}>
    <Circle cx={60} cy={60} r={34} />
    <Circle cx={60} cy={60} r={22} />
    <Path d="M12 30v16a7 7 0 0 0 14 0V30M19 30v62M106 92V30c-9 4-12 14-12 24v10h12" />
  </G>
));
