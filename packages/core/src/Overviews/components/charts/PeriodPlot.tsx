/*
 * Draws the background that charts of a week or a month share, then the chart's own shapes. SVG
 * paints in order, so the children come last to lie above the grid. `DayGrid` reads the month from
 * the store and therefore needs a Redux provider, even for a week.
 */
import { type ReactNode } from 'react';
import { useSelector } from 'react-redux';

import {
  GRID_GREY,
  GridColumns,
  GridRows,
  linesBetween,
  Plot,
  type Range,
  ShadedCells,
  gridBand,
  insetFor,
  stepLines,
} from '../../../Charts/plot';
import { weekendCells } from '../../model/periods';
import { getBeginningOfMonthFromSelectedDaySelector } from '../../overviewsSlice';
import { type PeriodOverview } from '../../overviewsTypes';
import { MONTH_CELLS, periodRange, isAfterFifthDay } from './frame';

const betweenDays = linesBetween(MONTH_CELLS);
/**
 * Days lie on whole numbers and reach half a unit to each side, so the week's outer edges are -0.5
 * and 6.5.
 */
const weekLines = [-0.5, ...linesBetween(7), 6.5];

/** The lines between the days and, in a month, the weekends. */
export function DayGrid({ overview, between, weekOpacity = 0.5 }: { overview: PeriodOverview; between: Range; weekOpacity?: number }) {
  // Read for a week too, because a hook can't be called conditionally.
  const month = useSelector(getBeginningOfMonthFromSelectedDaySelector);
  // In a month, the shades come first, so that the lines stay visible on them. Lines picked by
  // `isAfterFifthDay` keep the default opacity, the others are fainter.
  return overview === 'weekly' ? (
    <GridColumns at={weekLines} between={between} opacity={weekOpacity} dashed />
  ) : (
    <>
      <ShadedCells cells={weekendCells(month, MONTH_CELLS)} between={between} color={GRID_GREY} opacity={0.2} />
      <GridColumns at={betweenDays.filter((line) => !isAfterFifthDay(line))} between={between} opacity={0.3} dashed />
      <GridColumns at={betweenDays.filter(isAfterFifthDay)} between={between} dashed />
    </>
  );
}

interface PeriodPlotProps {
  overview: PeriodOverview;
  width: number;
  height: number;
  label?: string;
  /**
   * Has an effect only in a week. If undefined, `DayGrid` falls back to 0.5.
   */
  weekOpacity?: number;
  children?: ReactNode;
}

/** The days of a week or a month, with a scale from 0 to 100. */
export const PeriodPlot = ({ overview, width, height, label, weekOpacity, children }: PeriodPlotProps) => (
  <Plot label={label} width={width} height={height} x={periodRange(overview)} y={[0, 100]} inset={insetFor(height)}>
    <DayGrid overview={overview} between={gridBand} weekOpacity={weekOpacity} />
    <GridRows at={gridBand} />
    <GridRows at={stepLines} opacity={0.5} dashed />
    {children}
  </Plot>
);
