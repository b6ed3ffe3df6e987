/*
 * Draws a tilted ticket on a pale shape with a few dots around it. Text lines, perforation and bow
 * sit in the ticket's group and turn with it around 170, 90, its centre.
 */
import { Circle, G, Path } from 'react-native-svg';

import { drawing } from '../drawing';

const backdrop = 'M62 92C54 40 104 10 170 12s120 26 116 82-56 76-122 74S70 144 62 92Z';
/**
 * The arcs of radius 10 bend inwards and cut a half-round notch into each short side. The ticket
 * spans x 98 to 242. The perforation at 200 leaves a stub whose middle is 221, where the bow is
 * placed.
 */
const ticket = 'M104 62h132a6 6 0 0 1 6 6v12a10 10 0 0 0 0 20v12a6 6 0 0 1-6 6H104a6 6 0 0 1-6-6v-12a10 10 0 0 0 0-20V68a6 6 0 0 1 6-6Z';

/** A voucher with a bow. */
export const CouponSvg = drawing(343, 180, ({ primary }) => (
  <>
    <Path d={backdrop} fill="#9775C1" fillOpacity={0.314} />
    <G transform="rotate(-8 170 90)">
      <Path d={ticket} fill="#fff" stroke="#0E103A" strokeWidth={2.5} strokeLinejoin="round" />
      <Path d="M200 64v52" stroke="#0E103A" strokeWidth={2} strokeDasharray="4 5" />
      <Path d="M114 80h46M114 91h66M114 102h34" stroke="#3D72DF" strokeWidth={4} strokeLinecap="round" />
      <G transform="translate(221 90)" fill={primary}>
        <Path d="M0 0C-4-12-16-14-17-6S-8 6 0 0ZM0 0C4-12 16-14 17-6S8 6 0 0Z" />
        <Path d="M-1 0l-9 15 7-2 3 6 3-6 7 2L1 0Z" />
        <Circle r={4} fill="#0E103A" />
      </G>
    </G>
    <G fill="#EC7EB0">
      <Circle cx={92} cy={44} r={4} />
      <Circle cx={252} cy={40} r={5} />
      <Circle cx={262} cy={138} r={4} />
      <Circle cx={88} cy={140} r={5} />
    </G>
  </>
));
