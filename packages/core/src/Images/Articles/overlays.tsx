/*
 * Produces white frames with a free-form hole, each laid over a photo and decorated at its edge.
 * One factory cuts the hole and then calls an ornament function with the theme's colours, which
 * are known only while drawing. Ornaments are painted after the frame, so they may cover both the
 * white border and part of the photo. Small helpers place the repeated dots and pen strokes.
 */
import { type ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { applePath } from '../parts/food';

const pink = '#EC7EB0';

/** A white frame to lay over a photo. `edge` is the path of the hole that shows the photo, `ornament` draws shapes on its edge. */
const photoWindow = (
  edge: string,
  ornament: (colors: { primary: string; lavender: string; royalBlue: string; yellow: string }) => ReactNode,
) =>
  drawing(375, 250, ({ primary, colors }) => (
    <>
      <Path d={`M-1-1h377v252H-1Z${edge}`} fill="#fff" fillRule="evenodd" />
      {ornament({ primary, lavender: colors.lavender, royalBlue: colors.royalBlue, yellow: colors.sunFlowerYellow })}
    </>
  ));

/**
 * The given point is the centre of the largest dot, and the other two are offset from it. For x =
 * 26 and y = 204 the centres are (26, 204), (41, 213) and (30, 220).
 */
const dots = (x: number, y: number, color: string) => (
  <G fill={color}>
    <Circle cx={x} cy={y} r={5} />
    <Circle cx={x + 15} cy={y + 9} r={3.5} />
    <Circle cx={x + 4} cy={y + 16} r={2.5} />
  </G>
);

/**
 * The point is the top of the left stroke. For (242, 229) the strokes start at (242, 229), (255,
 * 231) and (268, 230), then run down by relative steps, so the group moves as one.
 */
const strokes = (x: number, y: number) => (
  <Path d={`M${x} ${y}l-5 12M${x + 13} ${y + 2}l-2 13M${x + 26} ${y + 1}l2 12`} stroke="#150B2C" strokeWidth={3} strokeLinecap="round" />
);

/**
 * The hole's path is appended to the frame's rectangle, so it starts with an absolute M and closes
 * with Z. Under the even-odd rule the area inside both outlines stays unpainted. The strokes come
 * after the lavender mound, which would otherwise hide them.
 */
export const ArticelIntroOverlay = photoWindow(
  'M30 58C46 14 108 34 164 24s120-22 160 8 34 64 22 104 6 60-30 78-78-6-128 6-104 18-140-10-32-50-26-82-6-38 8-70Z',
  ({ primary, lavender, yellow }) => (
    <>
      <Path d="M0 0h66c4 18-8 26-24 30S14 52 0 50Z" fill={pink} />
      <Path d="M300 0h75v74c-18 4-26-6-34-20s-42-18-41-54Z" fill={yellow} />
      <G transform="translate(349 32) rotate(10) scale(1.5)" stroke="#150B2C" strokeWidth={1.2} strokeLinecap="round">
        <Path d={applePath} />
        <Path d="M0-7c0-3 0-5 2-7M2-10c1-3 5-4 7-3-1 3-4 4-7 3Z" />
      </G>
      {dots(26, 204, primary)}
      <Path d="M214 250c2-20 20-30 42-28s38 10 40 28Z" fill={lavender} />
      {strokes(242, 229)}
    </>
  ),
);

/**
 * The blue patch must come before the white screen, stand and play triangle, which would vanish
 * beneath it.
 */
export const VideoIntroOverlay = photoWindow(
  'M34 46C62 16 116 32 170 26s112-22 150 2 36 62 26 100 8 62-22 82-84 2-134 10-106 8-138-16-26-54-24-84-16-48 6-74Z',
  ({ primary, lavender, royalBlue }) => (
    <>
      <Path d="M0 0h58c8 16-4 28-20 30S16 56 0 54Z" fill={pink} />
      <Path d="M300 0h75v58c-16 8-30 0-36-14s-38-16-39-44Z" fill={lavender} />
      {dots(332, 206, primary)}
      {strokes(176, 229)}
      <Path d="M0 176c20-12 54-10 70 8s18 46 6 66H0Z" fill={royalBlue} />
      <Rect x={18} y={196} width={40} height={28} rx={4} stroke="#fff" strokeWidth={3} />
      <Path d="M28 234h20M38 224v10" stroke="#fff" strokeWidth={3} strokeLinecap="round" />
      <Path d="M34.5 204.500v11l9-5.500Z" fill="#fff" stroke="#fff" strokeWidth={2} strokeLinejoin="round" />
    </>
  ),
);

export const TipsOverlaySvg = photoWindow(
  'M28 52C52 20 110 30 166 24s124-18 158 10 30 66 22 102 6 58-26 78-82 4-132 8-108 10-138-14-28-54-26-84-16-44 4-72Z',
  ({ primary, lavender }) => (
    <>
      <Path d="M0 0h72c2 20-14 26-30 30S18 50 0 46Z" fill={lavender} />
      <Path d="M304 0h71v60c-18 6-28-6-36-18s-34-16-35-42Z" fill={pink} />
      {dots(326, 202, primary)}
    </>
  ),
);
