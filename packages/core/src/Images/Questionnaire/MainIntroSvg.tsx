/*
 * Draws a figure with a clipboard who thinks of a stomach, shown in a pale blue bubble. The shapes
 * are laid out on the 375 by 136 box of the last argument, not on the 415 by 149.6 given first.
 * The clipboard comes before the sleeve and hand, which therefore lie over it.
 */
import { Circle, G, Mask, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Frame } from '../parts/Frame';
import { Hand, Head, Limb } from '../parts/people';

const skin = '#F0CBD6';
const blue = '#3D72DF';
/**
 * Used for the visible organ and, in white, for the mask that trims its pink contents. The shape
 * fits closely into the mask's box of x 123 to 161 and y 7 to 45, so that box has to move with it.
 */
const stomach = 'M137 9h6v7c2-4 5-6 9-6 6 0 9 6 8 14-2 18-20 22-28 15-2 2-2 4-2 6h-6c0-8 2-12 6-14 5-3 7-7 7-12Z';

export const MainIntroSvg = drawing(
  415,
  149.6,
  ({ primary, id, url }) => (
    <Frame d="M0 0h375v136H0Z">
      <Mask id={id('stomach')} maskUnits="userSpaceOnUse" x={123} y={7} width={38} height={38}>
        <Path d={stomach} fill="#fff" />
      </Mask>
      <G fill={blue} opacity={0.15}>
        <Path d="M108 30C104 8 122-2 142 0s42 6 42 27-18 30-38 30-35-8-38-27Z" />
        <Circle cx={172} cy={66} r={5} />
        <Circle cx={182} cy={76} r={3} />
      </G>
      <Path d={stomach} fill="#FFAFA4" />
      <Path d="M120 46c14-4 28-2 34-20s2-14 12-14l-2 34Z" fill="#EC7EB0" mask={url('stomach')} />
      <Limb d="M206 76V92" color={skin} width={10} />
      <Path d="M172 136c0-30 6-47 22-50h24c16 3 22 20 22 50Z" fill={primary} />
      <Path d="M198 86q8 9 16 0" fill={skin} />
      <Head x={206} y={62} hair="bun" size={1.25} skin={skin} tilt={-8} />
      <G transform="rotate(10 240 108)">
        <Rect x={216} y={76} width={50} height={66} rx={5} fill={blue} />
        <Rect x={231} y={71} width={20} height={10} rx={3} fill="#000" />
        <Path d="M225 94h32M225 104h32M225 114h20" stroke="#fff" strokeWidth={2.5} strokeLinecap="round" />
      </G>
      <Limb d="M184 106L190 130 214 126" color={primary} width={12} />
      <Hand x={220} y={124} skin={skin} />
    </Frame>
  ),
  '0 0 375 136',
);
