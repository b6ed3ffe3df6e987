/*
 * Draws three things side by side, joined by plus signs, above a wide funnel: a blue disc with
 * rays, some fruit and an hourglass. The items stay above the funnel's mouth at y 88. In the
 * hourglass the white glass comes first and the purple sand after it, or the glass would hide the
 * sand.
 */
import { Circle, G, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Apple, Banana } from '../parts/food';

/**
 * Shared by the disc on the left and the two berries, which are painted after the apple and so lie
 * in front of it where they overlap.
 */
const blue = '#3D72DF';

/** Shown after the questionnaire, whose answers filter foods and recipes: a funnel with foods above it. */
export default drawing(343, 176, ({ primary }) => (
  <>
    <Path d="M32 108C30 58 96 34 172 36s142 20 140 74-72 62-142 62S34 160 32 108Z" fill={primary} fillRule="evenodd" opacity="0.12" />
    <G stroke="black" strokeWidth={2} strokeLinecap="round">
      <Path d="M74 28v-8M74 76v-8M50 52h-8M106 52h-8M57 35l-6-6M91 35l6-6M57 69l-6 6M91 69l6 6" />
      <Path d="M120 52h14M127 45v14M220 52h14M227 45v14" strokeWidth={3} />
    </G>
    <Circle cx={74} cy={48} r={19} fill={blue} />
    <G fill="white">
      <Circle cx={68} cy={42} r={4} />
      <Circle cx={81} cy={47} r={3} />
      <Circle cx={71} cy={56} r={3} />
    </G>
    <Banana x={160} y={58} size={0.9} tilt={-10} color="#FFCE53" />
    <Apple x={186} y={52} size={0.9} color="#EC7EB0" leaf="#68A508" />
    <Circle cx={200} cy={66} r={5} fill={blue} />
    <Circle cx={207} cy={59} r={5} fill={blue} />
    <Path d="M253 28h34M253 74h34" stroke="black" strokeWidth={3} strokeLinecap="round" />
    <Path d="M257 30c0 12 13 14 13 21s-13 9-13 21h26c0-12-13-14-13-21s13-9 13-21Z" fill="white" stroke="black" strokeWidth={1.5} />
    <Path d="M262 42h16c-2 4-8 5-8 9s0 4 0 8c4 2 9 5 10 11h-20c1-6 6-9 10-11v-8c0-4-6-5-8-9Z" fill="#9775C1" />
    <Path d="M116 88h110a4 4 0 0 1 3 6.5l-44 46v24a4 4 0 0 1-2 3.5l-20 7a4 4 0 0 1-6-3.5v-31l-44-46a4 4 0 0 1-3-6.5Z" fill={primary} />
  </>
));
