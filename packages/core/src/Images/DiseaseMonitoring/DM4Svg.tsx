/*
 * Draws an outlined torso with the bowel inside and a seated figure in front of it. The figure is
 * painted last, and its hair, neck, shirt and head share the centre x = 184.2. The shirt is a half
 * circle of radius 31.2 starting at x = 153, which gives that same centre.
 */
import { G, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Head, Limb } from '../parts/people';

/**
 * Also fills the bowel loops, so a change here recolours more than the person.
 */
const skin = '#FFAFA4';

/** A torso from neck to hips, and the bowel in it. */
const outline = [
  'M166-4c0 12-12 16-36 20-26 4-36 22-38 50-2 26-4 48-2 72M204-4c0 12 12 16 36 20 26 4 36 22 38 50 2 26 4 48 2 72',
  'M112 138c2-22 0-42-4-62M258 138c-2-22 0-42 4-62',
  'M132 138V50a17 17 0 0 1 17-17h72a17 17 0 0 1 17 17v88M146 138V56a9 9 0 0 1 9-9h60a9 9 0 0 1 9 9v82',
  'M132 70q8 3 14 0M132 92q8 3 14 0M132 114q8 3 14 0M224 70q6 3 14 0M224 92q6 3 14 0M224 114q6 3 14 0M172 33q3 7 0 14M198 33q3 7 0 14',
].join('');
/**
 * Four closed capsules with end radius 5. The first spans x from 152 to 162 and y from 55 to 73,
 * because each cap adds 5 units beyond the straight sides.
 */
const loops =
  'M152 60a5 5 0 0 1 10 0v8a5 5 0 0 1-10 0ZM164 58a5 5 0 0 1 10 0v2a5 5 0 0 1-10 0ZM196 58a5 5 0 0 1 10 0v2a5 5 0 0 1-10 0ZM208 60a5 5 0 0 1 10 0v8a5 5 0 0 1-10 0Z';

/** No sign of disease activity. */
export default drawing(375, 136, ({ primary }) => (
  <>
    <Path d="M0 0h375v136H0Z" fill="#fff" />
    <G stroke="#170C2C" strokeWidth={1.242} strokeLinecap="round" strokeLinejoin="round">
      <Path d={outline} />
      <Path d={loops} fill={skin} />
      <Path d={outline} />
    </G>
    <Path d="M167 112C161 82 170 66 184.2 66s23 16 17 46Z" fill="#150B2C" />
    <Path d="M153 136a31.2 31.2 0 0 1 62.4 0Z" fill={primary} />
    <Limb d="M184.2 98v8" color={skin} width={9} />
    <Head x={184.2} y={86} hair="long" skin={skin} hairColor="#150B2C" />
  </>
));
