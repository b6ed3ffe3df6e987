/*
 * Draws a person pointing at a chart whose line falls to the right, beside a faint backdrop in the
 * theme's colour. Later shapes cover earlier ones, so the arm lies over the body and the head
 * comes last.
 */
import { Circle, G, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Hand, Head, Limb } from '../parts/people';

/**
 * The chart line uses relative steps from (196, 36), passing (228, 40) and (244, 68), while its
 * dots and arrowhead have absolute positions. A changed step moves the rest of the line but not
 * those.
 */
const skin = '#F9D57A';

/** Less disease activity. */
export default drawing(375, 136, ({ primary }) => (
  <>
    <Path d="M92 72C94 28 140 6 196 10s92 26 90 66-44 60-100 60-96-22-94-64Z" fill={primary} opacity={0.1} />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path d="M186 24v88h94" stroke="#150B2C" strokeWidth={2} />
      <Path d="M196 36l18 8 14-4 16 28 14 6 14 20" stroke="#FFAFA4" strokeWidth={4} />
      <Path d="M263 90l10 6 3-11" stroke="#FFAFA4" strokeWidth={4} />
    </G>
    <Circle cx={196} cy={36} r={4} fill="#150B2C" />
    <Circle cx={228} cy={40} r={4} fill="#150B2C" />
    <Circle cx={244} cy={68} r={4} fill="#150B2C" />
    <Limb d="M134 72V86" color={skin} width={9} />
    <Path d="M104 136c0-34 6-50 20-53h20c14 3 20 19 20 53Z" fill={primary} />
    <Path d="M127 82q7 8 14 0" fill={skin} />
    <Limb d="M156 98L174 106 182 92" color={primary} width={11} />
    <Hand x={184} y={86} skin={skin} />
    <Head x={134} y={58} hair="curls" size={1.15} skin={skin} tilt={8} />
  </>
));
