/*
 * Draws a person asleep on a sofa with a warm bottle on the belly and a steaming mug alongside.
 * Painting order does the layering: the legs start beneath the shirt, which hides their ends, and
 * the arm and hand follow the bottle so that they rest on it.
 */
import { Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Hand, Head, Limb } from '../parts/people';

/**
 * Shared by neck, neckline, hand and head, which have to match. The mug, its handle, the steam and
 * the line below it are separate shapes with absolute starting points, so they must be moved
 * together.
 */
const skin = '#FFAFA4';

/** A flare-up that goes on: rest, warmth and something to drink. */
export default drawing(375, 136, ({ primary }) => (
  <>
    <Path d="M84 76C84 30 134 8 192 10s100 26 98 68-48 56-104 56S84 118 84 76Z" fill={primary} opacity={0.1} />
    <Rect x={104} y={62} width={150} height={58} rx={16} fill="#3D72DF" />
    <Rect x={96} y={84} width={22} height={42} rx={10} fill="#221E92" />
    <Rect x={240} y={84} width={22} height={42} rx={10} fill="#221E92" />
    <Limb d="M172 104L210 100 224 124" color="#150B2C" width={15} />
    <Limb d="M172 112L200 112 206 128" color="#150B2C" width={15} />
    <Limb d="M160 62V76" color={skin} width={9} />
    <Path d="M138 118c-2-30 4-42 14-45h16c12 3 18 15 16 45Z" fill="#F9D57A" />
    <Path d="M153 72q7 8 14 0" fill={skin} />
    <Rect x={150} y={90} width={30} height={24} rx={8} fill="#FF7A6B" />
    <Path d="M161 90v-5h8v5M157 98q4-4 8 0t8 0M157 105q4-4 8 0t8 0" stroke="#fff" strokeWidth={2} strokeLinecap="round" />
    <Limb d="M142 84L134 106 152 108" color="#F9D57A" width={10} />
    <Hand x={157} y={108} skin={skin} r={4.5} />
    <Head x={160} y={50} hair="long" size={1.1} skin={skin} tilt={-10} isAsleep />
    <Path d="M272 100h18v12a6 6 0 0 1-6 6h-6a6 6 0 0 1-6-6Z" fill={primary} />
    <Path
      d="M290 103c6 0 6 9 0 9M277 94c-3-4 3-6 0-10M285 94c-3-4 3-6 0-10M264 120h34"
      stroke="#150B2C"
      strokeWidth={2}
      strokeLinecap="round"
    />
  </>
));
