/*
 * Draws the small 24 by 24 icons for information and for the three states of a section. The states
 * take their colours from the theme or a fixed grey.
 */
import { getTheme } from '@kelvo/theme';
import { Circle, G, Path } from 'react-native-svg';

import { drawing } from '../drawing';

/**
 * The caller's colour wins. If it is missing or empty, the theme's grey is looked up while
 * drawing.
 */
export const InfoSvg = drawing(24, 24, (_, { color }) => (
  <G stroke={color || getTheme().colors.grey}>
    <Circle cx={12} cy={12} r={9.5} />
    <Path d="M12 7.5v6" strokeLinecap="round" />
    <Path d="M12 16v.5" strokeWidth={1.5} strokeLinecap="round" />
  </G>
));

/** The check mark is a hole: what lies behind the icon shows through. */
export const SectionCompletedIcon = drawing(24, 24, ({ primary }) => (
  <Path
    fill={primary}
    fillRule="evenodd"
    d="M12 2a10 10 0 1 1 0 20 10 10 0 0 1 0-20Zm3.793 6.293L10 14.086 7.707 11.793a1 1 0 0 0-1.414 1.414l3 3a1 1 0 0 0 1.414 0l6.5-6.5a1 1 0 0 0-1.414-1.414Z"
  />
));

export const SectionNotStartedIcon = drawing(24, 24, () => <Circle cx={12} cy={12} r={9} stroke="#AEAEAE" strokeWidth={2} />);

/**
 * The arc runs clockwise from top to bottom, so the right half of the inner disc is filled.
 */
export const SectionInProgressIcon = drawing(24, 24, ({ primary }) => (
  <>
    <Circle cx={12} cy={12} r={9} stroke={primary} strokeWidth={2} />
    <Path d="M12 7a5 5 0 0 1 0 10Z" fill={primary} />
  </>
));
