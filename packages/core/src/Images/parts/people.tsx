import { type ReactNode } from 'react';
import { Circle, Ellipse, G, Path } from 'react-native-svg';

interface LimbProps {
  d: string;
  color: string;
  width?: number;
  /** The width of a black line around it. */
  outline?: number;
}

/** An arm, a leg, a neck: a line with round ends. */
export const Limb = ({ d, color, width = 9, outline = 0 }: LimbProps) => (
  <G strokeLinecap="round" strokeLinejoin="round">
    {outline > 0 && <Path d={d} stroke="#000" strokeWidth={width + 2 * outline} />}
    <Path d={d} stroke={color} strokeWidth={width} />
  </G>
);

type Hair = 'short' | 'bun' | 'long' | 'curls';

/** What lies behind the face, and what lies over it. */
const hair: Record<Hair, [ReactNode, ReactNode]> = {
  short: [null, <Path key="front" d="M-12 1C-15-12-7-18 2-17c10-1 13 8 10 18-1-5-3-8-6-10-6 2-11 1-14-1-2 3-3 6-4 11Z" />],
  bun: [
    <Circle key="back" cx={3} cy={-20} r={6} />,
    <Path key="front" d="M-12 3C-15-11-7-17 1-17s15 7 11 20C11-4 7-9 1-11-5-9-11-4-12 3Z" />,
  ],
  long: [
    <Path key="back" d="M-14 20C-17 8-16-17 0-17S17 8 14 20c-3 4-25 4-28 0Z" />,
    <Path key="front" d="M-12 4C-13-9-8-14 0-14S13-9 12 4C10-3 5-8-2-10-6-8-11-3-12 4Z" />,
  ],
  curls: [
    null,
    <Path
      key="front"
      d="M-12 3c-5-3-5-9-1-11-2-5 3-10 8-8 3-4 10-3 11 1 5-1 9 4 7 8 4 3 3 9-1 10-1-6-3-9-6-11-4 2-10 1-12-1-2 3-5 6-6 12Z"
    />,
  ],
};

interface HeadProps {
  x: number;
  y: number;
  skin: string;
  hairColor?: string;
  hair: Hair;
  size?: number;
  /** Degrees to the right. */
  tilt?: number;
  isAsleep?: boolean;
}

/** A friendly head. The place is the middle of its face. */
export const Head = ({ x, y, skin, hairColor = '#000', hair: cut, size = 1, tilt = 0, isAsleep = false }: HeadProps) => (
  <G transform={`translate(${x} ${y}) rotate(${tilt}) scale(${size})`}>
    <G fill={hairColor}>{hair[cut][0]}</G>
    <Ellipse rx={11.5} ry={13} fill={skin} {...(skin === '#fff' && { stroke: '#000', strokeWidth: 1.2 })} />
    <G stroke="#000" strokeWidth={1.2} strokeLinecap="round" strokeLinejoin="round">
      <Path d={isAsleep ? 'M-7 0q2 2 4 0M3 0q2 2 4 0' : 'M-5-1v1M5-1v1'} strokeWidth={isAsleep ? 1.2 : 2.2} />
      <Path d="M0 1l-1 3h1.5M-4 7q4 3 8 0" />
    </G>
    <G fill={hairColor}>{hair[cut][1]}</G>
  </G>
);

/** A hand without fingers. */
export const Hand = ({ x, y, skin, r = 5 }: { x: number; y: number; skin: string; r?: number }) => (
  <Circle cx={x} cy={y} r={r} fill={skin} {...(skin === '#fff' && { stroke: '#000', strokeWidth: 1.2 })} />
);
