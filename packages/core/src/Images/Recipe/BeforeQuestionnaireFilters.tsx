/*
 * Draws a walking figure who holds out an avocado towards two upright bars, one with an apple and
 * a check mark, the other with a banana and a cross. A bar consists of two equal rectangles, the
 * colour and the white over it. Their fills serve as keys, so a bar's colour must not be 'white'
 * itself.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Apple, avocadoPath, Banana } from '../parts/food';
import { Hand, Head, Limb } from '../parts/people';

const skin = '#FFAFA4';
const pink = '#EC7EB0';

/** A pale bar: `color`, covered with translucent white. */
const Bar = ({ x, color }: { x: number; color: string }) =>
  [{ fill: color }, { fill: 'white', fillOpacity: 0.8 }].map((paint) => (
    <Rect key={paint.fill} x={x} y={23.6123} width={51.4839} height={132.774} rx={25.7419} {...paint} />
  ));

/**
 * The fruits are centred on their bars by hand: 183 + 51.48 / 2 is about 208.7, the x of the
 * apple, so a moved bar needs its fruit and mark moved too. The avocado's path gets a circle
 * added, which the even-odd rule cuts out as the hole for the stone. The hand comes after the
 * avocado and lies over its edge.
 */
export default drawing(343, 177, ({ primary }) => (
  <>
    <Bar x={183} color="#50B0A7" />
    <Bar x={243.516} color={pink} />
    <Apple x={208.7} y={64} size={1.2} color={pink} leaf="#68A508" />
    <Banana x={268} y={62} size={1.1} color="#FFCE53" />
    <Path
      d="M199 122l7 7 13-15M262 112l15 15M277 112l-15 15"
      stroke="#150B2C"
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Limb d="M76 104L52 106 30 122" color={pink} width={15} />
    <Limb d="M82 106L104 120 98 146" color={pink} width={15} />
    <G fill="white">
      <Circle cx={62} cy={104} r={2} />
      <Circle cx={50} cy={110} r={2} />
      <Circle cx={38} cy={114} r={2} />
      <Circle cx={90} cy={109} r={2} />
      <Circle cx={102} cy={120} r={2} />
      <Circle cx={99} cy={134} r={2} />
    </G>
    <Path d="M24 114l-10 6c0 6 4 12 9 14l11-8ZM91 148h14c5 1 9 4 10 9H91Z" fill="#030207" />
    <Limb d="M80 74L62 84 48 72" color="#3D72DF" width={10} />
    <Hand x={45} y={68} skin={skin} />
    <Limb d="M92 56L94 66" color={skin} width={9} />
    <Limb d="M91 78L81 96" color="#3D72DF" width={26} />
    <Limb d="M98 76L124 78 146 66" color="#3D72DF" width={10} />
    <G transform="translate(160 56) rotate(24)">
      <Path d={`${avocadoPath}M0 .5a4.5 4.5 0 1 0 0 9 4.5 4.5 0 0 0 0-9Z`} fill={primary} fillRule="evenodd" />
    </G>
    <Hand x={151} y={64} skin={skin} />
    <Head x={96} y={42} hair="short" skin={skin} tilt={10} />
  </>
));
