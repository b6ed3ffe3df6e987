/*
 * Draws a figure sitting cross-legged on a cushion, in two versions that differ in height, cushion
 * and the position of the loose circles. The shared function paints the cushion first, so legs and
 * body lie on top of it. It hands the cushion's function the id helpers of the drawing, which one
 * version needs for a mask and the other ignores.
 */
import { type ReactNode } from 'react';
import { Circle, Defs, G, Mask, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Head, Limb } from '../parts/people';

const skin = '#FFAFA4';
const lightBlue = '#53C0DA';
/**
 * Centred on x 171 like the head and neck, from about y 124 down to 174. The legs reach below its
 * top edge, so the figure sits in it rather than above it.
 */
const cushion = 'M119 146c-2-20 20-22 52-22s54 2 52 22-18 28-52 28-50-8-52-28Z';
const seam = 'M127 150c20 10 68 10 88 0M171 125v48';

/** A meditating hand: thumb and index finger form a ring. */
const Ring = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y})`} stroke={skin} strokeWidth={3} strokeLinecap="round">
    <Circle cy={-4} r={4} />
    <Path d="M0 1l-3-9M3-1l2-9M5 1l5-7" />
  </G>
);

/**
 * A positive lift moves two circles down and the other two up: with 8, the circle at 52 goes to 60
 * and the one at 104 to 96.
 */
const meditating = (
  height: number,
  pillow: (tools: { id: (name: string) => string; url: (name: string) => string }) => ReactNode,
  lift: number,
) =>
  drawing(343, height, ({ primary, ...ids }) => (
    <>
      {pillow(ids)}
      <G strokeWidth={1.5}>
        <Circle cx={84} cy={52 + lift} r={9} stroke="#F0CBD6" />
        <Circle cx={104} cy={104 - lift} r={6} stroke={primary} />
        <Circle cx={252} cy={40 + lift} r={7} stroke="#FFDB00" />
        <Circle cx={262} cy={98 - lift} r={10} stroke={skin} />
      </G>
      <Limb d="M168 118L128 126 158 138" color="#000" width={15} />
      <Limb d="M174 118L214 126 184 138" color="#000" width={15} />
      <Path d="M150 141q-8-3-8 4 6 4 14 0ZM192 141q8-3 8 4-6 4-14 0Z" fill={skin} />
      <Limb d="M158 70L134 92 124 74" color={lightBlue} width={11} />
      <Limb d="M184 70L208 92 218 74" color={lightBlue} width={11} />
      <Ring x={123} y={66} />
      <Ring x={219} y={66} />
      <Limb d="M171 48L171 62" color={skin} width={9} />
      <Path d="M151 72c0-9 8-13 20-13s20 4 20 13l-3 50h-34Z" fill={lightBlue} />
      <Path d="M164 59q7 7 14 0" fill={skin} />
      <Head x={171} y={34} size={1.15} hair="bun" skin={skin} isAsleep />
    </>
  ));

export const Phase0CompletedModalSvg = meditating(
  176,
  () => (
    <>
      <Path d={cushion} fill="#91579F" />
      <Path d={seam} stroke="white" strokeWidth={1.5} />
    </>
  ),
  0,
);

/**
 * The name given to id and to url has to be the same, or the group would not find its mask. The
 * mask is purple rather than white and works by brightness, so the cushion comes out partly
 * transparent and paler than its fill.
 */
export const WeekCompletedModalSvg = meditating(
  177,
  ({ id, url }) => (
    <>
      <Defs>
        <Mask id={id('cushion')} maskUnits="userSpaceOnUse" x={117} y={102} width={108} height={73}>
          <Path d={cushion} fill="#91579F" />
        </Mask>
      </Defs>
      <G mask={url('cushion')}>
        <Path d={cushion} fill="#91579F" />
        <Path d={seam} stroke="#fff" strokeWidth={2} />
      </G>
    </>
  ),
  8,
);
