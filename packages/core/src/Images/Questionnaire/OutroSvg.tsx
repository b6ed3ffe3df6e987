/*
 * Draws a questionnaire under a magnifying glass, with a pen beside it. The sheet is tilted as a
 * group, while the glass is painted later and outside that group, so it stays upright. Its white
 * fill hides the sheet below, and a box of 25 units stands for an enlarged view of the 10-unit
 * boxes on the sheet.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Frame } from '../parts/Frame';

const backdrop = 'M96 78c-4-40 34-70 84-66s96 20 98 62-44 56-94 56-84-12-88-52Z';
/**
 * Painted twice, first in white at 10.07 and then in colour at 7.23. This leaves a white edge of
 * (10.07 - 7.23) / 2 = 1.42 on both sides, which separates the check mark from the box it crosses.
 */
const lensCheck = 'M170 77l9 9 17-20';

export const OutroSvg = drawing(375, 136, ({ primary }) => (
  <Frame d="M0 0h375v136H0Z">
    <Path d={backdrop} fill="#fff" />
    <Path d={backdrop} fill="#9775C1" fillOpacity={0.314467} />
    <G transform="rotate(-18.09 194 70)">
      <Rect x={154} y={12} width={82} height={114} rx={7} fill="#fff" />
      <Rect x={154} y={12} width={82} height={114} rx={7} fill="#3D72DF" opacity={0.6} />
      <Rect x={161} y={22} width={68} height={97} rx={3} fill="#fff" />
      <Path d="M181 8h28a3 3 0 0 1 3 3v12h-34V11a3 3 0 0 1 3-3Z" fill="#0E103A" />
      <G stroke="#000" strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M168 34h10v10h-10ZM168 62h10v10h-10ZM168 90h10v10h-10ZM185 36h36M185 42h24M185 64h36M185 70h30M185 92h36M185 98h20" />
        <Path d="M170 39l3 3 5-6M170 95l3 3 5-6" />
      </G>
    </G>
    <Circle cx={180.9} cy={76.6} r={23.93} fill="#fff" stroke={primary} strokeWidth={9.81} />
    <Rect x={168} y={64} width={25} height={25} rx={3} stroke="#000" strokeWidth={2.4} />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path d={lensCheck} stroke="#fff" strokeWidth={10.07} />
      <Path d={lensCheck} stroke={primary} strokeWidth={7.23} />
      <Path d="M162 95l-8 8" stroke={primary} strokeWidth={9.81} />
      <Path d="M149 108l-14 14" stroke={primary} strokeWidth={17.02} />
    </G>
    <G transform="rotate(16 262 74)">
      <Path d="M257 34a5 5 0 0 1 10 0v66l-5 12-5-12Z" fill="#000" />
      <Path d="M257 42h10M257 100h10" stroke="#fff" strokeWidth={1.5} />
    </G>
  </Frame>
));
