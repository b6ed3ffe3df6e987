/*
 * Draws a figure with long hair who holds a ticked list on a clipboard. The order of painting
 * gives the depth: the black shape for the hair lies behind neck and head, and the clipboard
 * covers the body. The sleeve and hand come after the clipboard, so that the figure seems to hold
 * it from the front.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Frame } from '../parts/Frame';
import { Hand, Head, Limb } from '../parts/people';

/**
 * For neck, neckline and head. The hand is white instead, with three short black lines for the
 * fingers.
 */
const skin = '#FFAFA4';
const lightBlue = '#53C0DA';

/**
 * The board, its clip and the ticks share one group, so they tilt together by 8 degrees about 196,
 * 128, close to the middle of the board.
 */
export const T0QuestionnaireUnlockedModalSvg = drawing(343, 177, ({ primary }) => (
  <Frame d="M0 0H343V176H0z">
    <G strokeWidth={1.5}>
      <Path d="M66 74c10-14 34-12 38 4s-8 30-24 30-24-20-14-34Z" stroke="#FFDB00" />
      <Circle cx={262} cy={46} r={15} stroke={lightBlue} />
      <Circle cx={286} cy={72} r={7} stroke={lightBlue} />
      <Circle cx={240} cy={24} r={5} stroke={lightBlue} />
    </G>
    <Path d="M131 78c-6-40 4-62 28-62s34 22 28 62c-1 22-55 22-56 0Z" fill="#000" />
    <Limb d="M159 68L159 88" color={skin} width={13} />
    <Path d="M110 177c-2-54 6-82 32-86h34c22 4 30 36 30 86Z" fill={lightBlue} />
    <Path d="M148 90q11 14 22 0" fill={skin} />
    <Head x={159} y={48} size={1.6} hair="long" skin={skin} />
    <G transform="rotate(8 196 128)">
      <Rect x={166} y={90} width={60} height={78} rx={5} fill={primary} />
      <Rect x={184} y={84} width={24} height={12} rx={4} fill="#000" />
      <Path
        d="M176 110l4 4 7-8M176 128l4 4 7-8M176 146l4 4 7-8M195 111h21M195 129h21M195 147h14"
        stroke="#fff"
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </G>
    <Limb d="M122 122L128 160 156 152" color={lightBlue} width={17} />
    <Hand x={166} y={150} skin="#fff" r={7.5} />
    <Path d="M164 145h7M165 150h8M164 155h7" stroke="#000" strokeWidth={1.2} strokeLinecap="round" />
  </Frame>
));
