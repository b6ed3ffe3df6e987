/*
 * Draws a figure next to a clipboard that bears a rosette with a check mark, with two hearts
 * around them. The clipboard is painted before the figure, so the raised arm and hand lie in front
 * of it.
 */
import { G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Hand, Head, Limb } from '../parts/people';

const skin = '#F0CBD6';
/**
 * Painted twice, first white and then in translucent purple, so the tint looks the same on any
 * background.
 */
const backdrop = 'M50 44C48 14 76 0 104 4s46 22 44 50-24 44-50 42-46-18-48-52Z';
/**
 * Its middle is at about 100, 52, the point around which the clipboard turns, so the rosette stays
 * in place when the angle changes.
 */
const rosette =
  'M100 30l5 3.5 6-1 2.5 5.5 5.5 2.5-1 6 3.5 5-3.5 5 1 6-5.5 2.5-2.5 5.5-6-1-5 3.5-5-3.5-6 1-2.5-5.5-5.5-2.5 1-6-3.5-5 3.5-5-1-6 5.5-2.5 2.5-5.5 6 1Z';
/**
 * Drawn around the origin so that it can be placed by a transform. The rightmost step applies
 * first: the second heart is shrunk, then turned, then moved.
 */
const heart = 'M0 4c-3-5-9-2-8 3 1 4 5 6 8 9 3-3 7-5 8-9 1-5-5-8-8-3Z';

export const CompletionScreenSvg = drawing(
  149,
  136,
  ({ primary }) => (
    <>
      <Path d={backdrop} fill="#fff" />
      <Path d={backdrop} fill="#9775C1" fillOpacity={0.314} />
      <G transform="rotate(6 100 52)">
        <Rect x={72} y={12} width={56} height={78} rx={5} fill="#3D72DF" />
        <Rect x={77} y={20} width={46} height={65} rx={2} fill="#fff" />
        <Rect x={89} y={8} width={22} height={10} rx={3} fill="#0E103A" />
        <Path d={rosette} fill={primary} stroke="#fff" strokeWidth={2} />
        <Path d="M92 52l6 6 11-12" stroke="#fff" strokeWidth={2.71} strokeLinecap="round" strokeLinejoin="round" />
      </G>
      <Path d={heart} transform="translate(14 40) rotate(-14)" fill="#EC7EB0" />
      <Path d={heart} transform="translate(134 104) rotate(12) scale(.8)" fill="#EC7EB0" />
      <Limb d="M44 84V98" color={skin} width={9} />
      <Path d="M14 136c0-28 6-40 20-42h20c14 2 20 14 20 42Z" fill={primary} />
      <Path d="M37 94q7 8 14 0" fill={skin} />
      <Head x={44} y={72} hair="bun" size={1.15} skin={skin} tilt={6} />
      <Limb d="M64 106L84 112 90 96" color={primary} width={11} />
      <Hand x={92} y={90} skin={skin} />
    </>
  ),
  null,
);
