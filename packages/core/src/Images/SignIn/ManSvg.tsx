/*
 * Builds a scene of one person from the shared limb and head parts and plain SVG shapes. Only the
 * tilted panel and the small dot on it take the theme's primary colour, which `drawing` hands over
 * at each render; the other colours are fixed.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Head, Limb } from '../parts/people';

export const ManSvg = drawing(183, 136, ({ primary }) => (
  <>
    <Path d="M177 6v124" stroke="#030207" strokeWidth={6} strokeLinecap="round" />
    <Path d="M154 40l22-8" stroke="#030207" strokeWidth={3} />
    <G transform="rotate(-8 140 48)">
      <Rect x={119} y={26} width={44} height={44} rx={9} fill={primary} />
      <Path d="M135 46v-5a6 6 0 0 1 12 0v5" stroke="#fff" strokeWidth={3} />
      <Rect x={131} y={45} width={20} height={15} rx={3} fill="#fff" />
      <Circle cx={141} cy={52.5} r={2} fill={primary} />
    </G>
    <Limb d="M54 86L30 78 12 88" color="#FFAFA4" width={13} outline={1.04} />
    <Limb d="M56 90L40 106 18 112" color="#FFAFA4" width={13} outline={1.04} />
    <Path d="M36 74l-3 11M26 74l3 11M42 97l8 8M33 102l5 11M24 104l3 12" stroke="#fff" strokeWidth={1.5} />
    <Path
      d="M13 79c-6 0-9 6-7 13l4 6 7-7ZM18 104c-7-1-10 3-11 11l2 6 10-2Z"
      fill="#3D72DF"
      stroke="#000"
      strokeWidth={1.04}
      strokeLinejoin="bevel"
    />
    <Limb d="M78 72L62 92 74 106" color="#fff" width={9} outline={1.04} />
    <Circle cx={76} cy={108} r={5} fill="#F5D176" />
    <Limb d="M58 84L80 68" color="#3D72DF" width={27} outline={1.04} />
    <Limb d="M84 66L108 62" color="#fff" width={10} outline={1.04} />
    <Circle cx={115} cy={60} r={5.5} fill="#F5D176" />
    <Limb d="M86 58L92 50" color="#F5D176" width={9} />
    <Head x={96} y={38} hair="short" skin="#F5D176" tilt={18} />
  </>
));
