/*
 * Draws the pictures for empty lists and for reordering from one shared `Row`. `emptyList` stacks
 * three rows that fade downwards and puts the given mark into the first. The reordering picture
 * leaves a gap between two plain rows and lays a tilted, outlined row over it. Positions count in
 * units of the whole picture, so moving a row means moving what lies on it too: a row at y = 22
 * has its middle at 22 + 21 = 43, where its fruit sits.
 */
import { type ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Apple, Avocado, Banana } from '../parts/food';

/**
 * The outline of the arrows and the hand in the reordering picture. It is fixed and doesn't follow
 * the theme.
 */
const ink = '#150B2C';

/** A row of a list: a round picture and two lines of text. */
const Row = ({ y, opacity, children }: { y: number; opacity: number; children?: ReactNode }) => (
  <G opacity={opacity}>
    <Rect x={72} y={y} width={231} height={42} rx={12} fill="#fff" />
    <Circle cx={98} cy={y + 21} r={14} fill="#F2F7F3" />
    <Path d={`M124 ${y + 16}h110M124 ${y + 27}h64`} stroke="#DADAED" strokeWidth={5} strokeLinecap="round" />
    {children}
  </G>
);

/** Shown in place of an empty list. The drawing reaches its edges, so it may be cropped. */
const emptyList = (mark: ReactNode) =>
  drawing(375, 191, ({ primary }) => (
    <>
      <Path d="M0 0h375v191H0Z" fill="#F2F7F3" />
      <Row y={22} opacity={1}>
        <Apple x={98} y={43} size={0.7} color="#EC7EB0" />
        {mark}
      </Row>
      <Row y={74} opacity={0.75}>
        <Avocado x={98} y={95} size={0.6} color={primary} />
      </Row>
      <Row y={126} opacity={0.45}>
        <Banana x={97} y={147} size={0.6} color="#FFCE53" />
      </Row>
    </>
  ));

/**
 * The mark is built once, when the module loads, so it can't use the primary colour that `drawing`
 * hands over at each render. Its centre at y = 43 is the middle of the first row.
 */
export const RecentlyUsedEmptyState = emptyList(
  <G stroke="#AEAEAE" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round">
    <Circle cx={278} cy={43} r={9} />
    <Path d="M278 38v5l3.5 2" />
  </G>,
);

/**
 * The heart spans x from about 268 to 288, so it shares the middle of 278 with the clock above.
 */
export const FavouritesEmptyState = emptyList(
  <Path d="M278 52c-4-3-10-6.5-10-11.5 0-6 7.5-7.5 10-2.5 2.5-5 10-3.5 10 2.5 0 5-6 8.5-10 11.5Z" fill="#FFAFA4" />,
);

/** A finger pulls a row to another place. */
export const ReorderingIllustration = drawing(375, 205, ({ primary }) => (
  <>
    <Path d="M36 108C34 46 104 14 190 16s152 30 150 92-74 82-150 82S38 164 36 108Z" fill={primary} opacity={0.1} />
    <Row y={34} opacity={1} />
    <Row y={138} opacity={1} />
    <G transform="translate(14 -2) rotate(-3 188 106)">
      <Rect x={72} y={85} width={231} height={44} rx={12} fill="#fff" stroke={primary} strokeWidth={2} />
      <Circle cx={98} cy={107} r={14} fill={primary} />
      <Path d="M93 107l4 4 7-8" stroke="#fff" strokeWidth={2.5} strokeLinecap="round" strokeLinejoin="round" />
      <Path d="M124 102h92M124 113h54" stroke="#DADAED" strokeWidth={5} strokeLinecap="round" />
      <Path d="M262 102h22M262 111h22" stroke="#AEAEAE" strokeWidth={3} strokeLinecap="round" />
    </G>
    <Path
      d="M332 78V58M332 58l-6 7M332 58l6 7M332 128v20M332 148l-6-7M332 148l6-7"
      stroke={ink}
      strokeWidth={2.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Path
      d="M284 112c-4-5 3-10 7-5l9 11v-3c0-4 6-4 7 0 1-4 7-3 7 1 2-3 7-2 7 2l1 14c0 12-8 19-18 19-8 0-13-3-17-10l-10-17c-2-5 4-8 7-4l5 6Z"
      fill="#F5D176"
      stroke={ink}
      strokeWidth={1.5}
      strokeLinejoin="round"
    />
  </>
));
