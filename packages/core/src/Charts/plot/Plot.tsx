import { type ReactNode, useMemo } from 'react';
import Svg from 'react-native-svg';

import { getScales, type PlotSize, ScalesContext } from './scales';

interface PlotProps extends PlotSize {
  /** Tells a screen reader what the drawing shows. Without it, the drawing is silent. */
  label?: string;
  children: ReactNode;
}

/** An area with two scales. What lies in it is drawn in its order, the last on top. */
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
