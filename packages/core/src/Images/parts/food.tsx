/*
 * Draws pieces of food that a picture can place, turn and scale. The outlines lie around the point
 * 0, 0, and `place` turns position, size and tilt into one transform for the whole group.
 */
import { Circle, G, Path } from 'react-native-svg';

interface Place {
  x: number;
  y: number;
  size?: number;
  /** Rotation in degrees, clockwise. */
  tilt?: number;
}

/**
 * The transforms apply from right to left, so the position itself isn't scaled. For x = 98, y = 43
 * and size 0.7, the point 0, -7 lands at 98, 38.1. Line widths shrink along with the shape.
 */
const place = ({ x, y, size = 1, tilt = 0 }: Place) => `translate(${x} ${y}) rotate(${tilt}) scale(${size})`;

export const avocadoPath = 'M0-15c4 0 6 5 8 10s4 8 1 14c-2 4-6 6-9 6s-7-2-9-6c-3-6-1-9 1-14s4-10 8-10Z';
export const applePath = 'M0-7c3-3 8-3 11 1 3 5 0 13-4 17-3 2-5 0-7 0s-4 2-7 0c-4-4-7-12-4-17 3-4 8-4 11-1Z';
const bananaPath = 'M-13-8c2-1 3-1 4 1 4 8 12 10 21 7 2 0 2 3 0 5-9 8-23 4-26-9 0-2 0-3 1-4Z';

/** Half an avocado in lines, with its stone. */
export const Avocado = ({ color, ...at }: Place & { color: string }) => (
  <G transform={place(at)} stroke={color} strokeWidth={1.5}>
    <Path d={avocadoPath} />
    <Circle cy={5} r={4.5} />
  </G>
);

/**
 * `color` becomes either the fill or the line of the fruit; the stem stays black in both cases.
 */
export const Apple = ({
  color,
  isOutline = false,
  leaf = '#000',
  ...at
}: Place & { color: string; isOutline?: boolean; leaf?: string }) => (
  <G transform={place(at)} strokeWidth={1.5} strokeLinecap="round">
    <Path d={applePath} {...(isOutline ? { stroke: color } : { fill: color })} />
    <Path d="M0-7c0-3 0-5 2-7" stroke="#000" />
    <Path d="M2-10c1-3 5-4 7-3-1 3-4 4-7 3Z" fill={leaf} />
  </G>
);

export const Banana = ({ color, isOutline = false, ...at }: Place & { color: string; isOutline?: boolean }) => (
  <G transform={place(at)} strokeWidth={1.5} strokeLinejoin="round">
    <Path d={bananaPath} {...(isOutline ? { stroke: color } : { fill: color })} />
    <Path d="M-12-8l-1-3M12 3l2 1" stroke="#000" strokeWidth={2} strokeLinecap="round" />
  </G>
);
