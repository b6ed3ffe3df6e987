import { getTheme } from '@kelvo/theme';

import { hexToRgb } from './hexToRgb';

// Functions that build the app's own animations in the Lottie format.

export type Point = readonly [x: number, y: number];

/** A keyframe: the value at a frame. */
type Step = readonly [frame: number, value: readonly number[]];

const fixed = (value: unknown) => ({ a: 0, k: value });

const linear = { i: { x: [0.833], y: [0.833] }, o: { x: [0.167], y: [0.167] } };
const soft = { i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } };

export const animated = (steps: readonly Step[], easing: 'linear' | 'soft') => ({
  a: 1,
  k: steps.map(([frame, value]) => ({ t: frame, s: value, ...(easing === 'soft' ? soft : linear) })),
});

const white = [1, 1, 1, 1];

export const stroke = (width: number) => ({ ty: 'st', nm: 'Stroke', c: fixed(white), o: fixed(100), w: fixed(width), lc: 2, lj: 2 });

/** Draws only a part of the path, from 0 to `end` percent, shifted by `offset` degrees. */
export const trim = (end: unknown, offset: unknown = fixed(0)) => ({ ty: 'tm', nm: 'Trim', s: fixed(0), e: end, o: offset, m: 1 });

export const percent = fixed;

/** A line through all points; a closed one is rounded. */
export function path(points: readonly Point[], isClosed: boolean) {
  const tangents = points.map((_, index) => {
    const [before, after] = [points.at(index - 1), points[(index + 1) % points.length]];
    return before && after && isClosed ? [(after[0] - before[0]) / 6, (after[1] - before[1]) / 6] : [0, 0];
  });
  const backwards = tangents.map((tangent) => tangent.map((part) => -part));
  return { ty: 'sh', nm: 'Path', ks: fixed({ i: backwards, o: tangents, v: points, c: isClosed }) };
}

export const circle = (diameter: number) => ({ ty: 'el', nm: 'Ellipse', p: fixed([0, 0]), s: fixed([diameter, diameter]), d: 1 });

const atRest = {
  ty: 'tr',
  p: fixed([0, 0]),
  a: fixed([0, 0]),
  s: fixed([100, 100]),
  r: fixed(0),
  o: fixed(100),
  sk: fixed(0),
  sa: fixed(0),
};

interface Layer {
  name: string;
  shapes: readonly object[];
  scale?: object;
  /** "source" makes the layer an invisible mask for the layer below it, which must be "masked". */
  matte?: 'source' | 'masked';
  effects?: readonly object[];
}

const SIZE = 320;

/** An animation of the given layers, from top to bottom. Each layer is drawn around the centre. */
export function animation(name: string, frames: number, layers: readonly Layer[]) {
  const marks = { source: { td: 1 }, masked: { tt: 1 } };
  return {
    v: '5.12.2',
    fr: 60,
    ip: 0,
    op: frames,
    w: SIZE,
    h: SIZE,
    nm: name,
    ddd: 0,
    assets: [],
    layers: layers.map((layer, index) => ({
      ddd: 0,
      ind: index + 1,
      ty: 4,
      nm: layer.name,
      ...(layer.matte && marks[layer.matte]),
      sr: 1,
      ks: {
        o: fixed(100),
        r: fixed(0),
        p: fixed([SIZE / 2, SIZE / 2, 0]),
        a: fixed([0, 0, 0]),
        s: layer.scale ?? fixed([100, 100, 100]),
      },
      ao: 0,
      ...(layer.effects && { ef: layer.effects }),
      shapes: [{ ty: 'gr', nm: 'Shape', it: [...layer.shapes, atRest] }],
      ip: 0,
      op: frames,
      st: 0,
      bm: 0,
    })),
    markers: [],
  };
}

const blob: readonly Point[] = [
  [6, -146],
  [128, -78],
  [140, 52],
  [24, 142],
  [-118, 92],
  [-132, -58],
];

/** The coloured shape behind both animations. Everything else in them is white. */
export function background(primaryColor = getTheme().colors.primary): Layer {
  const { r, g, b } = hexToRgb(primaryColor);
  return {
    name: 'Shape BG',
    shapes: [path(blob, true), { ty: 'fl', nm: 'Fill', c: fixed([r / 255, g / 255, b / 255, 1]), o: fixed(100), r: 1 }],
  };
}
