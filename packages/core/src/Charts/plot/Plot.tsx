import { type ReactNode, useMemo } from 'react';
import Svg from 'react-native-svg';

import { getScales, type PlotSize, ScalesContext } from './scales';

interface PlotProps extends PlotSize {
  /** Describes the drawing to screen readers. When omitted, the drawing is hidden from them. */
  label?: string;
  children: ReactNode;
}

/** A drawing area with an x and a y scale. The children are drawn in order, the last one on top. */
export function Plot({ label, children, width, height, x, y, inset }: PlotProps) {
  const [left, right] = x;
  const [bottom, top] = y;
  const scales = useMemo(
    () => getScales({ width, height, x: [left, right], y: [bottom, top], inset }),
    [width, height, left, right, bottom, top, inset],
  );
  const reading = label ? ({ role: 'img', 'aria-label': label } as const) : { 'aria-hidden': true };
  return (
    <Svg {...reading} width={width} height={height}>
      <ScalesContext.Provider value={scales}>{children}</ScalesContext.Provider>
    </Svg>
  );
}
