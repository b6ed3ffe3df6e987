/*
 * Draws a figure beside a card with three sliders, one hand reaching the middle knob. Each slider
 * is a pale track from x 168 to 236, a coloured part over it and a white knob on top. The knob
 * sits 2 units past the end of the coloured part (168 + 44 = 212, knob at 214) and hides that end
 * with its radius of 7, so a new setting means changing both numbers.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Apple, Avocado } from '../parts/food';
import { Hand, Head, Limb } from '../parts/people';

/**
 * Shared by neck, neckline, hand and head. The shirt is painted over the neck, and the neckline
 * then puts skin back on top of the shirt.
 */
const skin = '#F5D176';

/** Somebody adjusts the sliders of a plan. */
export const ProgramPersonalisedModalSvg = drawing(343, 177, ({ primary }) => (
  <>
    <Path d="M54 96C58 40 120 12 190 18s108 50 100 94-60 58-120 58S50 150 54 96Z" fill={primary} opacity={0.1} />
    <Rect x={150} y={22} width={104} height={134} rx={10} fill="#fff" stroke="#150B2C" strokeWidth={1.5} />
    <Circle cx={172} cy={44} r={9} fill="#EC7EB0" />
    <Path d="M190 40h46M190 48h28" stroke="#150B2C" strokeWidth={2.5} strokeLinecap="round" />
    <G strokeWidth={5} strokeLinecap="round">
      <Path d="M168 76h68M168 102h68M168 128h68" stroke="#F0CBD6" />
      <Path d="M168 76h44M168 102h18M168 128h32" stroke={primary} />
    </G>
    <G fill="#fff" stroke={primary} strokeWidth={3}>
      <Circle cx={214} cy={76} r={7} />
      <Circle cx={188} cy={102} r={7} />
      <Circle cx={202} cy={128} r={7} />
    </G>
    <Apple x={284} y={54} color="#EC7EB0" tilt={10} />
    <Avocado x={284} y={112} color={primary} tilt={-10} />
    <Limb d="M105 84L105 98" color={skin} width={10} />
    <Path d="M76 177c0-46 4-80 29-80s29 34 29 80Z" fill="#3D72DF" />
    <Path d="M97 97q8 9 16 0" fill={skin} />
    <Limb d="M122 112L148 126 172 110" color="#3D72DF" width={13} />
    <Hand x={179} y={106} skin={skin} r={6} />
    <Head x={105} y={66} size={1.25} hair="short" skin={skin} tilt={6} />
  </>
));
