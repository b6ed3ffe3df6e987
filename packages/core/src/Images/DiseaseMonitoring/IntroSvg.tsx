/*
 * Draws a person ticking boxes on a large clipboard. The clipboard with its boxes, lines and ticks
 * sits in one group turned by 5 degrees, so positions inside it are given as if it stood upright.
 * Pen and hand are outside that group and use the canvas directly.
 */
import { G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Hand, Head, Limb } from '../parts/people';

const skin = '#C98A5E';
/**
 * Colours the clip, the boxes, the text lines and the pen. The boxes sit 23 units apart, at y =
 * 39, 62 and 85, and the ticks repeat that step for the first two, leaving the third open. The
 * hand is painted after the pen, so the pen looks held.
 */
const ink = '#150B2C';

/** Somebody answers a few questions. */
export default drawing(375, 136, ({ primary }) => (
  <>
    <Path d="M88 74C90 30 138 8 194 10s96 26 92 68-46 58-102 58S86 116 88 74Z" fill={primary} opacity={0.1} />
    <G transform="rotate(5 230 74)">
      <Rect x={194} y={18} width={76} height={104} rx={8} fill={primary} />
      <Rect x={201} y={28} width={62} height={87} rx={3} fill="#fff" />
      <Rect x={218} y={12} width={28} height={13} rx={4} fill={ink} />
      <G stroke={ink} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round">
        <Rect x={208} y={39} width={11} height={11} rx={2} />
        <Rect x={208} y={62} width={11} height={11} rx={2} />
        <Rect x={208} y={85} width={11} height={11} rx={2} />
        <Path d="M227 45h27M227 68h20M227 91h25" opacity={0.35} />
      </G>
      <Path d="M210 44l4 4 8-11M210 67l4 4 8-11" stroke="#EC7EB0" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
    </G>
    <Limb d="M142 74V88" color={skin} width={9} />
    <Path d="M110 136c0-32 6-48 21-51h22c15 3 21 19 21 51Z" fill="#F9D57A" />
    <Path d="M134 84q8 8 16 0" fill={skin} />
    <Limb d="M165 100L180 114 198 100" color="#F9D57A" width={11} />
    <Path d="M196 102l15-13" stroke={ink} strokeWidth={4} strokeLinecap="round" />
    <Hand x={200} y={98} skin={skin} />
    <Head x={142} y={60} hair="short" size={1.15} skin={skin} tilt={10} />
  </>
));
