export { DASHES, GRID_GREY, GridColumns, GridRows } from './GridLines';
export { Bars, Curve, Rings, ShadedCells } from './marks';
export { Plot } from './Plot';
export { PlotText } from './PlotText';
export { cellRange, type ChartPoint, linesBetween, type Range, useScales } from './scales';
export { gridBand, insetFor, stepLines } from './stepGrid';
export { roundSteps, ValueLabels } from './ValueLabels';
