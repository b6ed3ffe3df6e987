/*
 * Draws small line icons for ways to sign in, each with `drawing` and without the theme's colour.
 * The two larger ones share one line style, while the plus sign is black.
 */
import { Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';

const color = '#489F9D';
/**
 * `as const` keeps 'round' a literal type, which the SVG props ask for. Props written after the
 * spread win, as in the fingerprint, whose inner lines are 1.5 wide and not 1.8.
 */
const line = { stroke: color, strokeWidth: 1.8, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export const AddSVG = drawing(24, 24, () => <Path d="M12 5v14M5 12h14" stroke="#000" strokeWidth={1.5} strokeLinecap="round" />);

/** An identity card. */
export const HealthIDSVG = drawing(32, 32, () => (
  <>
    <Rect x={2.5} y={6.5} width={27} height={19} rx={3} {...line} />
    <Path
      d="M10 11.3a2.6 2.6 0 1 1 0 5.2a2.6 2.6 0 1 1 0-5.2ZM5.8 21.3a4.2 4.2 0 0 1 8.4 0M18.5 12h7.5M18.5 16h7.5M18.5 20h4.5"
      {...line}
    />
  </>
));

/** A fingerprint. */
export const TouchIDSVG = drawing(32, 32, () => (
  <>
    <Path
      d="M3 9V7a4 4 0 0 1 4-4h2M13 3h6M23 3h2a4 4 0 0 1 4 4v2M29 13v6M29 23v2a4 4 0 0 1-4 4h-2M19 29h-6M9 29H7a4 4 0 0 1-4-4v-2M3 19v-6"
      {...line}
    />
    <Path
      d="M9 15.8a7 7 0 0 1 14 .2c0 2.2-.1 4.2-.5 6M9.4 21.2c.4-1.6.6-3.4.6-5.2M12.6 23.6c.7-2.2 1-4.8 1-7.6a2.4 2.4 0 0 1 4.8 0c0 3-.3 5.6-1 8"
      {...line}
      strokeWidth={1.5}
    />
  </>
));
