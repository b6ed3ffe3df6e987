import { Path } from 'react-native-svg';

import { type Range, useScales } from './scales';

export const GRID_GREY = 'rgb(190, 190, 190)';
export const DASHES = '3 2';

interface LinesProps {
  at: readonly number[];
  color?: string;
  opacity?: number;
  dashed?: boolean;
}

// Draws all lines with a single <Path>, because a month has dozens of them.
const Lines = ({ d, color = GRID_GREY, opacity, dashed }: Omit<LinesProps, 'at'> & { d: string }) => (
  <Path d={d} stroke={color} strokeWidth={1} strokeOpacity={opacity} strokeDasharray={dashed ? DASHES : undefined} />
);

/** Horizontal lines across the whole plot. */
export function GridRows({ at, ...look }: LinesProps) {
  const { width, y } = useScales();
  return <Lines {...look} d={at.map((value) => `M0 ${y(value)}H${width}`).join('')} />;
}

/** Vertical lines, through the whole plot or from one value to another. */
export function GridColumns({ at, between, ...look }: LinesProps & { between?: Range }) {
  const { height, x, y } = useScales();
  const [bottom, top] = between ? between.map(y) : [height, 0];
  return <Lines {...look} d={at.map((date) => `M${x(date)} ${bottom}V${top}`).join('')} />;
}
