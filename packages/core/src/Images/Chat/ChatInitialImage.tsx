import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Hand, Head, Limb } from '../parts/people';

/** Somebody at home writes, and somebody of the team answers. */
export const ChatInitialImage = drawing(375, 240, ({ primary }) => (
  <>
    <Path d="M24 150C14 70 96 22 188 26s176 34 166 118-70 84-166 84S34 220 24 150Z" fill={primary} opacity={0.1} />
    <G strokeLinejoin="round">
      <Path d="M78 40h78a12 12 0 0 1 12 12v26a12 12 0 0 1-12 12h-40l-16 14V90H78a12 12 0 0 1-12-12V52a12 12 0 0 1 12-12Z" fill={primary} />
      <Path
        d="M219 62h78a12 12 0 0 1 12 12v26a12 12 0 0 1-12 12h-22v14l-16-14h-40a12 12 0 0 1-12-12V74a12 12 0 0 1 12-12Z"
        fill="#fff"
        stroke="#150B2C"
        strokeWidth={2}
      />
    </G>
    <Path d="M84 58h66M84 72h40" stroke="#fff" strokeWidth={5} strokeLinecap="round" />
    <Circle cx={240} cy={87} r={5} fill={primary} />
    <Circle cx={258} cy={87} r={5} fill={primary} />
    <Circle cx={276} cy={87} r={5} fill={primary} />

    <G>
      <Limb d="M104 156v18" color="#F2C5A5" width={11} />
      <Path d="M66 228c0-40 14-56 30-58h16c16 2 30 18 30 58Z" fill="#F09300" />
      <Limb d="M76 190c-6 22 8 30 30 26" color="#F09300" width={13} outline={1} />
      <Rect x={108} y={192} width={20} height={32} rx={4} fill="#150B2C" transform="rotate(12 118 208)" />
      <Hand x={110} y={216} skin="#F2C5A5" r={6.5} />
      <Head x={104} y={140} hair="curls" hairColor="#7A3E1D" skin="#F2C5A5" size={1.25} tilt={6} />
    </G>
    <G>
      <Limb d="M274 158v18" color="#8D5A3B" width={11} />
      <Path d="M236 228c0-40 14-56 30-58h16c16 2 30 18 30 58Z" fill="#3D72DF" />
      <Path d="M222 226l6-34h54l6 34Z" fill="#fff" stroke="#150B2C" strokeWidth={2} strokeLinejoin="round" />
      <Circle cx={255} cy={209} r={5} fill={primary} />
      <Head x={274} y={142} hair="short" hairColor="#191A1E" skin="#8D5A3B" size={1.25} tilt={-6} />
    </G>
    <Path d="M40 228h296" stroke="#150B2C" strokeWidth={2} strokeLinecap="round" />
  </>
));
