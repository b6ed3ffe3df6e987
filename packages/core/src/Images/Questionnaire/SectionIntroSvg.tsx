/*
 * Draws a figure holding a stack of three pages. The pages are painted from back to front, turned
 * by 9, 3 and -4 degrees around different points, so the coloured ones show behind the white one.
 * The rings and lines share the front page's group and tilt with it. Sleeve and hand come last, so
 * the hand lies over the edge of that page.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Frame } from '../parts/Frame';
import { Hand, Head, Limb } from '../parts/people';

/**
 * Translucent and without a white layer below, so its tint depends on what the frame shows behind
 * it.
 */
const backdrop = 'M82 70c0-40 40-62 96-62s120 14 122 62-50 60-112 60-106-16-106-60Z';
const skin = '#F0CBD6';

/** Somebody holds up the next of several pages. */
export const SectionIntroSvg = drawing(375, 136, ({ primary }) => (
  <Frame d="M0 0h375v136H0Z">
    <Path d={backdrop} fill="#9775C1" fillOpacity={0.314} />
    <G transform="rotate(9 236 66)">
      <Rect x={208} y={22} width={66} height={86} rx={5} fill="#EC7EB0" />
    </G>
    <G transform="rotate(3 226 66)">
      <Rect x={200} y={20} width={66} height={88} rx={5} fill="#3D72DF" />
    </G>
    <G transform="rotate(-4 220 66)">
      <Rect x={190} y={18} width={68} height={92} rx={5} fill="#fff" stroke="#0E103A" strokeWidth={2} />
      <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={2.5}>
        <Circle cx={204} cy={38} r={5} stroke={primary} />
        <Circle cx={204} cy={62} r={5} stroke={primary} />
        <Circle cx={204} cy={86} r={5} stroke={primary} />
        <Path d="M217 38h30M217 62h24M217 86h28" stroke="#0E103A" />
      </G>
    </G>
    <Limb d="M142 74V90" color={skin} width={10} />
    <Path d="M108 136c0-30 6-46 22-49h24c16 3 22 19 22 49Z" fill={primary} />
    <Path d="M134 87q8 9 16 0" fill={skin} />
    <Head x={142} y={60} hair="short" size={1.2} skin={skin} tilt={6} />
    <Limb d="M164 104L178 112 190 92" color={primary} width={12} />
    <Hand x={192} y={86} skin={skin} />
  </Frame>
));
