/*
 * Draws a person with raised arms on a hill under the sun. The legs begin at y = 96 and the shirt,
 * painted later, reaches y = 100, which hides the joint. Each hand is placed just beyond the end
 * of its arm, so a new arm path needs a new hand position.
 */
import { Circle, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Hand, Head, Limb } from '../parts/people';

/**
 * The sun's rays start about 28 units from its centre at (250, 44), but are written as absolute
 * points, so they do not follow the circle if it moves.
 */
const skin = '#F9D57A';

/** Remission: out in the sun. */
export default drawing(375, 136, ({ primary }) => (
  <>
    <Circle cx={250} cy={44} r={18} fill="#FFDB00" />
    <Path
      d="M250 16v-6M250 78v-6M222 44h-6M284 44h-6M230 24l-4-4M270 24l4-4M230 64l-4 4M270 64l4 4"
      stroke="#FFDB00"
      strokeWidth={3}
      strokeLinecap="round"
    />
    <Path d="M60 136c16-26 60-36 100-26s90-14 130-2 40 28 40 28Z" fill={primary} opacity={0.17} />
    <Path
      d="M96 120v-12M96 112c-6 0-8-4-8-8 5 0 8 3 8 8Zm0 0c6 0 8-4 8-8-5 0-8 3-8 8ZM304 122v-10M304 114c-5 0-7-3-7-7 4 0 7 3 7 7Z"
      stroke={primary}
      strokeWidth={1.5}
      fill={primary}
    />
    <Limb d="M178 96L172 126" color="#150B2C" width={12} />
    <Limb d="M188 96L202 112 200 128" color="#150B2C" width={12} />
    <Limb d="M172 62L148 52 134 34" color={primary} width={10} />
    <Limb d="M194 62L214 50 224 30" color={primary} width={10} />
    <Hand x={131} y={29} skin={skin} />
    <Hand x={226} y={24} skin={skin} />
    <Limb d="M183 44V56" color={skin} width={9} />
    <Path d="M166 66c0-7 6-10 17-10s17 3 17 10l-3 34h-28Z" fill={primary} />
    <Path d="M176 55q7 7 14 0" fill={skin} />
    <Head x={183} y={31} hair="short" skin={skin} isAsleep tilt={-4} />
  </>
));
