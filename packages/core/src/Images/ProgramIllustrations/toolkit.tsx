/*
 * Builds a set of 64 by 64 icons that share a badge and a line style. The wrapper sets stroke
 * colour, width and round ends on a group, and the shapes inside inherit them unless they set
 * their own. The badge is enlarged by 2.667, which turns 24 units into 64. An icon takes the
 * colour as an argument just where it also fills a shape.
 */
import { type ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { badge } from '../parts/badge';
import { applePath } from '../parts/food';

/** An icon in lines of the theme's colour, on a pale badge of the same colour. */
const tool = (draw: (primary: string) => ReactNode) =>
  drawing(64, 64, ({ primary }) => (
    <>
      <Path d={badge} transform="scale(2.667)" fill={primary} opacity={0.17} />
      <G stroke={primary} strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round">
        {draw(primary)}
      </G>
    </>
  ));

/**
 * The front bubble is filled, and the even-odd rule turns the two bars inside it into holes that
 * show the badge as lines of text. It switches the inherited stroke off, which would otherwise
 * narrow these holes.
 */
export const ToolkitChatSvg = tool((primary) => (
  <>
    <Path d="M26 22v-2a4 4 0 0 1 4-4h16a4 4 0 0 1 4 4v11a4 4 0 0 1-4 4l1 6-6-5" />
    <Path
      d="M18 25h17a4 4 0 0 1 4 4v11a4 4 0 0 1-4 4H25l-6 5v-5h-1a4 4 0 0 1-4-4V29a4 4 0 0 1 4-4Zm1.5 5.5v2.5h14v-2.5Zm0 5.5v2.5h9V36Z"
      fill={primary}
      fillRule="evenodd"
      stroke="none"
    />
  </>
));

export const ToolkitCEDStatCheckSvg = tool(() => (
  <>
    <Path d="M20 46V22a4 4 0 0 1 4-4h16a4 4 0 0 1 4 4v16a4 4 0 0 1-4 4h-4v5" />
    <Path d="M26 31h4l2.5-5 3.5 9 2-4" />
  </>
));

export const ToolkitFoodlistSvg = tool((primary) => (
  <>
    <Path d={applePath} transform="translate(24 33)" fill={primary} stroke="none" />
    <Path d="M24 27c0-4 1-6 4-7M41 25h9M41 33h9M41 41h9" />
  </>
));

/**
 * The arrow starts at 30, 35, the centre of both rings, so moving the target means moving the
 * arrow too.
 */
export const ToolkitGoalSettingSvg = tool((primary) => (
  <>
    <Circle cx={30} cy={35} r={14} />
    <Circle cx={30} cy={35} r={7} />
    <Path d="M30 35l15-15M45 20v-5l-5 5v5h5l5-5Z" fill={primary} />
  </>
));

export const ToolkitHealthReportsSvg = tool(() => (
  <>
    <Path d="M20 18a3 3 0 0 1 3-3h13l8 8v23a3 3 0 0 1-3 3H23a3 3 0 0 1-3-3ZM36 15v8h8" />
    <Path d="M27 42v-5M32 42V30M37 42v-8" />
  </>
));

/**
 * The middle book is filled to set it apart from its outlined neighbours.
 */
export const ToolkitLibrarySvg = tool((primary) => (
  <>
    <Rect x={16} y={19} width={8} height={28} rx={2} />
    <Rect x={24} y={15} width={9} height={32} rx={2} fill={primary} />
    <Path d="M36.5 21.5l6-2a2 2 0 0 1 2.5 1.3l7 22a2 2 0 0 1-1.3 2.5l-5 1.6a2 2 0 0 1-2.5-1.3l-7.5-22Z" />
  </>
));

/**
 * The handle begins at 39, 39, about 14.1 from the centre of the lens. The ring's outer edge is at
 * 13 + 1.25 = 14.25, so the two join without a gap.
 */
export const ToolkitSymptomCheckSvg = tool(() => (
  <>
    <Circle cx={29} cy={29} r={13} />
    <Path d="M39 39l9 9" strokeWidth={5} />
    <Path d="M21 30h4l3-6 4 10 2.5-4H37" />
  </>
));
