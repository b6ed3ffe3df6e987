/*
 * Draws three round icons in the same build: a soft disc in the theme's primary colour, then black
 * lines, and in some a small filled shape on top. The disc must come first, or it would cover the
 * rest.
 */
import { G, Path } from 'react-native-svg';

import { drawing } from '../drawing';

const soft = 'M21 1c11 0 19 8 19 19 0 12-8 20-20 20C9 40 1 32 1 21 1 9 10 1 21 1Z';
/**
 * Set on a group, this style passes down to the paths inside, and a path with its own
 * `strokeWidth` of 1.5 replaces only the width.
 */
const line = { stroke: '#000', strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
/**
 * Two open lines, not a closed area. They stay hollow because `drawing` sets `fill="none"` on the
 * whole picture.
 */
const stomach = 'M17 8v7c0 5-8 4-8 11v5M15 31v-3c5 5 18 3 18-11 0-5-3-8-6-8s-4 2-4 4V8';

/** A bowel, and flare-ups that come and go. */
export const IBDIcon = drawing(41, 41, ({ primary }) => (
  <>
    <Path d={soft} fill={primary} />
    <G {...line}>
      <Path d="M9 13h5a3 3 0 0 1 0 6h-4a3 3 0 0 0 0 6h5a3 3 0 0 1 0 6h-3v3" />
      <Path d="M22 16a8 8 0 0 1 13 3M35 15v4h-4M35 25a8 8 0 0 1-13 1M22 30v-4h4" strokeWidth={1.5} />
    </G>
    <Path d="M30 15l-5 7h3l-2 6 6-7h-3Z" fill="#000" />
  </>
));

/** A bowel that is out of step. */
export const IBSIcon = drawing(41, 41, ({ primary }) => (
  <>
    <Path d={soft} fill={primary} />
    <G {...line}>
      <Path d="M11 31V14a4 4 0 0 1 4-4h11a4 4 0 0 1 4 4v13a3 3 0 0 1-3 3h-3v3" />
      <Path d="M15 17h4l2-3 3 6 2-3M25 23h-8a2 2 0 0 0 0 4h3" strokeWidth={1.5} />
    </G>
  </>
));

/** A stomach with a flame in it. */
export const HBIcon = drawing(41, 41, ({ primary }) => (
  <>
    <Path d={soft} fill={primary} />
    <Path d={stomach} {...line} />
    <Path d="M24 26c-4 0-5-3-4-5 1 1 2 1 2 0 0-3 2-4 2-6 2 2 5 4 5 7s-2 4-5 4Z" fill="#000" />
  </>
));
