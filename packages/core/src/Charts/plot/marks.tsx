import { curveCatmullRom, line } from 'd3-shape';
import { Circle, Line, Path, Rect } from 'react-native-svg';

import { DASHES } from './GridLines';
import { type ChartPoint, type Range, useScales } from './scales';

interface CurveProps {
  points: readonly ChartPoint[];
  color: string;
  width?: number;
  dashed?: boolean;
}

/** A smooth line through all points in the given order. Cells without a point are bridged. */
export function Curve({ points, color, width = 3, dashed = false }: CurveProps) {
  const { x, y } = useScales();
  const draw = line<ChartPoint>(
    ({ date }) => x(date),
    ({ value }) => y(value),
  );
  const d = draw.curve(curveCatmullRom)(points);
  return (
    points.length > 1 && d && <Path d={d} fill="none" stroke={color} strokeWidth={width} strokeDasharray={dashed ? DASHES : undefined} />
  );
}

interface RingsProps {
  /** `fill` is the colour inside a single ring; white when omitted. */
  points: readonly (ChartPoint & { fill?: string })[];
  color: string;
  radius?: number;
  width?: number;
  dashes?: string;
}

export function Rings({ points, color, radius = 5, width = 3, dashes }: RingsProps) {
  const { x, y } = useScales();
  return points.map(({ date, value, fill = 'white' }, index) => (
    <Circle key={index} cx={x(date)} cy={y(value)} r={radius} fill={fill} stroke={color} strokeWidth={width} strokeDasharray={dashes} />
  ));
}

interface BarsProps {
  /** A point's own `color` replaces the common `color` of the bars. */
  points: readonly (ChartPoint & { color?: string })[];
  /** The value at which all bars start. */
  from: number;
  width: number;
  color?: string;
}

export function Bars({ points, from, width, color }: BarsProps) {
  const { x, y } = useScales();
  return points.map((point, index) => (
    <Line
      key={index}
      x1={x(point.date)}
      x2={x(point.date)}
      y1={y(from)}
      y2={y(point.value)}
      stroke={point.color ?? color}
      strokeWidth={width}
    />
  ));
}

interface ShadedCellsProps {
  cells: readonly number[];
  between: Range;
  color: string;
  opacity: number;
}

export function ShadedCells({ cells, between: [from, to], color, opacity }: ShadedCellsProps) {
  const { x, y } = useScales();
  return cells.map((cell) => (
    <Rect
      key={cell}
      x={x(cell - 0.5)}
      y={y(to)}
      width={x(cell + 0.5) - x(cell - 0.5)}
      height={y(from) - y(to)}
      fill={color}
      fillOpacity={opacity}
    />
  ));
}
