/*
 * Draws a shrugging figure below three question marks. The arms are painted before the shirt,
 * which covers the shoulders.
 */
import { Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Hand, Head, Limb } from '../parts/people';

const skin = '#F5D176';
const pink = '#EC7EB0';
/**
 * A relative piece of a path that needs a move in front. From 38, 24 it ends at 45, 32; the step
 * m0 5 then leads to 45, 37, where a line of 0.1 with round caps makes the dot.
 */
const questionMark = 'c0-4 3-6 6-6s6 2 6 6-5 4-5 8';

export default drawing(141, 120, ({ primary }) => (
  <>
    <Path d="M4 66C4 28 34 10 72 12s66 20 64 58-30 48-66 48S4 104 4 66Z" fill={primary} fillRule="evenodd" opacity={0.1} />
    <Path
      d={`M38 24${questionMark}m0 5v.1M64.5 14${questionMark}m0 5v.1M91 24${questionMark}m0 5v.1`}
      stroke="#000"
      strokeWidth={3}
      strokeLinecap="round"
    />
    <Limb d="M56 86L40 104 24 88" color={pink} width={11} />
    <Limb d="M85 86L101 104 117 88" color={pink} width={11} />
    <Hand x={21} y={84} skin={skin} />
    <Hand x={120} y={84} skin={skin} />
    <Limb d="M70.5 68V80" color={skin} width={9} />
    <Path d="M47 120c-3-26 2-40 14-43h19c12 3 17 17 14 43Z" fill={pink} />
    <Path d="M63 76q7.5 8 15 0" fill={skin} />
    <Head x={70.5} y={57} hair="short" skin={skin} tilt={-8} />
  </>
));
