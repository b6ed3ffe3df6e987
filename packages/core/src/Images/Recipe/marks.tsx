/*
 * Draws the small icons of the recipe screens, mostly as lines of width 2 with round ends. Pairs
 * for on and off share one path constant, so that switching changes the paint and not the
 * position. Colours come from the theme, apart from the fixed white of discs and top bar icons.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';

/**
 * Without "as const" the values would widen to string, which the props for caps and joins do not
 * accept.
 */
const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
const heart = 'M16 24.5S7.5 19.4 7.5 13.6A4.6 4.6 0 0 1 16 11.2a4.6 4.6 0 0 1 8.5 2.4C24.5 19.4 16 24.5 16 24.5Z';

/** Both hearts have a white disc behind them, because they are shown on top of pictures. */
export const FavouriteOn = drawing(32, 32, ({ primary }) => (
  <>
    <Circle cx={16} cy={16} r={16} fill="#fff" />
    <Path d={heart} fill={primary} stroke={primary} strokeWidth={2} {...round} />
  </>
));
/**
 * The filled heart has the same stroke as this one, so both have the same outer size and nothing
 * jumps on a tap.
 */
export const FavouriteOff = drawing(32, 32, ({ primary }) => (
  <>
    <Circle cx={16} cy={16} r={16} fill="#fff" />
    <Path d={heart} stroke={primary} strokeWidth={2} {...round} />
  </>
));

/** White, for the coloured top bar. */
export const Favourites = drawing(24, 24, () => (
  <Path d="M12 20S3.5 15 3.5 9A4.6 4.6 0 0 1 12 6.4 4.6 4.6 0 0 1 20.5 9C20.5 15 12 20 12 20Z" stroke="#fff" strokeWidth={2} {...round} />
));

/**
 * Shared by the two funnels below, which differ in the fill and the dot.
 */
const funnel = 'M4 5h16l-6.2 7.4V19l-3.6-2v-4.6Z';
export const FunnelOff = drawing(24, 24, () => <Path d={funnel} stroke="#fff" strokeWidth={2} {...round} />);
/**
 * The dot's left edge is at 19 - 3.5 = 15.5, and the funnel's spout ends at 13.8 plus half a
 * stroke, 14.8. The small gap keeps the two white shapes apart.
 */
export const FunnelOn = drawing(24, 24, () => (
  <>
    <Path d={funnel} fill="#fff" stroke="#fff" strokeWidth={2} {...round} />
    <Circle cx={19} cy={17} r={3.5} fill="#fff" />
  </>
));

/**
 * Two half circles, because an arc that ends at its own starting point is not drawn. The outer
 * edge is at 9.5 + 1 = 10.5 from the centre, within the 12 available.
 */
const disc = 'M12 2.5a9.5 9.5 0 1 1 0 19a9.5 9.5 0 1 1 0-19Z';
/**
 * Circle and check mark form one path. The mark begins with an absolute move, so it can follow the
 * circle directly.
 */
export const ActiveTick = drawing(24, 24, ({ primary }) => (
  <Path d={`${disc}M17 8.5 10 15.5 7 12.5`} stroke={primary} strokeLinecap="round" strokeWidth={2} />
));
export const InactiveTick = drawing(24, 24, ({ colors }) => (
  <Path d={`${disc}M17 8.5 10 15.5 7 12.5`} stroke={colors.grey} strokeLinecap="round" strokeWidth={2} />
));

/**
 * The shackle's feet end at y 10.5, the top edge of the body, so both have to move together.
 */
export const Lock = drawing(24, 24, ({ colors }) => (
  <G stroke={colors.darkGrey} strokeWidth={2} {...round}>
    <Rect x={5} y={10.5} width={14} height={10} rx={2} />
    <Path d="M8 10.5V8a4 4 0 0 1 8 0v2.5M12 14.5v2" />
  </G>
));

/**
 * The top ray ends at y 1, and its round cap reaches y 0, the edge of the drawing. A longer ray
 * would be cut off.
 */
export const LightBulb = drawing(32, 32, ({ primary }) => (
  <G stroke={primary} strokeWidth={2} {...round}>
    <Path d="M12.5 22c0-3-3.5-4.5-3.5-9a7 7 0 0 1 14 0c0 4.5-3.5 6-3.5 9ZM13 25.5h6M14.5 29h3" />
    <Path d="M16 2.5V1M5.5 6 4.4 5M26.5 6l1.1-1M4 14H2.5M28 14h1.5" />
  </G>
));

/** A label, shown beside each tag of a food. A check mark would look as if the food were good for the user. */
export const RuleMark = drawing(19, 15, ({ primary }) => (
  <Path d="M6 1.5h11.5v12H6L1.5 7.5ZM6.5 7.5h.1" stroke={primary} strokeWidth={2} {...round} />
));

// The icons of the recipe filters.

export const PreparationTimeFilter = drawing(32, 32, ({ primary }) => (
  <G stroke={primary} strokeWidth={2} {...round}>
    <Circle cx={16} cy={18} r={10} />
    <Path d="M16 12.5V18l3.5 2.5M13 4h6M16 4v4M25 8.5l1.5 1.5" />
  </G>
));
/** A peanut in its shell. */
export const AllergiesFilter = drawing(32, 32, ({ primary }) => (
  <G stroke={primary} strokeWidth={2} {...round}>
    <Path d="M21.5 4.5c4 1 6.5 5 5.5 9s-4.5 4-6.5 6-1.5 6-5.5 7.5-8.5-.5-10-4.5 0-8 4-9.5 6-.5 7.5-2.5 1-7 5-6Z" />
    <Path d="M21.5 9v.1M22.5 13.5v.1M10.5 18v.1M14 22v.1M9.5 23v.1M18 15.5v.1" strokeWidth={2.5} />
  </G>
));
/** A glass of milk. */
export const IntolerancesFilter = drawing(32, 32, ({ primary }) => (
  <G stroke={primary} strokeWidth={2} {...round}>
    <Path d="M7.5 4h17l-2 24h-13Z" />
    <Path d="M8.3 13c2.5-2 5 1.5 7.7 0s5.2-2 7.7 0" />
  </G>
));
/** A leaf. */
export const OtherFilter = drawing(32, 32, ({ primary }) => (
  <Path
    d="M26.5 5.5C13 5 6 10.5 6 18.5c0 4.5 3 7.5 7.5 7.5 8 0 13.5-7 13-20.5ZM5 27.5C8 21 12.5 16.5 18.5 13.5"
    stroke={primary}
    strokeWidth={2}
    {...round}
  />
));
