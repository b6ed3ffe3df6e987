/*
 * Draws two scenes around the same blue bowl, one with a steaming dish and a spoon, the other with
 * fresh foods. What differs is the order: the dish is painted after the bowl and lies over its
 * rim, while the fruit is painted before it, so the bowl hides whatever reaches below the rim.
 */
import { Circle, G, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Apple, Banana } from '../parts/food';

/**
 * The rim runs at y 96 from x 116 to 227, with its middle at 171.5, half the width of 343. The
 * lowest point is at y 148, just above the base line at 154. The dish in the first scene spans 110
 * to 233 and so juts out 6 units on each side. Moving the bowl means moving these parts as well.
 */
const bowl = 'M116 96h111c0 34-22 52-55.5 52S116 130 116 96Z';

/** During a flare-up: warm and gentle food. */
export const FlareUpNotice = drawing(343, 176, ({ primary }) => (
  <>
    <Path d="M44 98C44 46 108 18 176 20s124 26 122 80-60 68-128 68S44 152 44 98Z" fill={primary} opacity={0.1} />
    <Path d={bowl} fill="#3D72DF" />
    <Path d="M110 96c0-8 28-14 61.5-14s61.5 6 61.5 14Z" fill="#F9DC93" />
    <G fill="#F09300">
      <Circle cx={150} cy={90} r={5} />
      <Circle cx={172} cy={87} r={5} />
      <Circle cx={196} cy={91} r={5} />
    </G>
    <Path d="M150 154h43" stroke="#150B2C" strokeWidth={4} strokeLinecap="round" />
    <Path
      d="M150 70c-8-10 8-14 0-26M171 66c-8-10 8-14 0-26M192 70c-8-10 8-14 0-26"
      stroke="#150B2C"
      strokeWidth={2.5}
      strokeLinecap="round"
    />
    <Path d="M240 76l34-36" stroke="#150B2C" strokeWidth={4} strokeLinecap="round" />
    <Path d="M232 92c-8-6-2-16 4-18s12 4 8 12-8 8-12 6Z" fill="#150B2C" />
  </>
));

/** After a flare-up: the user can choose from more foods again. */
export const PostFlareUpNotice = drawing(343, 176, ({ primary }) => (
  <>
    <Path d="M44 98C44 46 108 18 176 20s124 26 122 80-60 68-128 68S44 152 44 98Z" fill={primary} opacity={0.1} />
    <Apple x={150} y={76} size={1.3} tilt={-8} color="#EC7EB0" leaf="#68A508" />
    <Banana x={194} y={72} size={1.3} tilt={-20} color="#FFCE53" />
    <Path d="M168 92l10-44c1-5 9-4 9 1l-3 44Z" fill="#F09300" />
    <Path d="M182 44c-4-6-2-11 1-14M184 44c0-6 4-10 8-11M181 44c-5-3-8-7-8-11" stroke="#68A508" strokeWidth={3} strokeLinecap="round" />
    <Path d={bowl} fill="#3D72DF" />
    <Path d="M134 112c8 16 24 24 42 24" stroke="#fff" strokeWidth={3} strokeLinecap="round" />
    <Path d="M150 154h43" stroke="#150B2C" strokeWidth={4} strokeLinecap="round" />
    <Path d="M94 56v14M87 63h14M258 60v14M251 67h14M266 112v10M261 117h10" stroke={primary} strokeWidth={3} strokeLinecap="round" />
  </>
));
