/*
 * Draws the monthly symptom score chart. ScorePlot gets the grid as a prop and the labelled day
 * lines as children, and the month of the selected day decides which cells are shaded as weekends.
 */
import { getTheme } from '@kelvo/theme';
import { useSelector } from 'react-redux';

import { GridColumns, linesBetween, PlotText, ShadedCells, gridBand } from '../../../Charts/plot';
import { weekendCells } from '../../model/periods';
import { getBeginningOfMonthFromSelectedDaySelector } from '../../overviewsSlice';
import { MONTH_CELLS, isAfterFifthDay } from '../charts/frame';
import { ScorePlot } from './ScorePlot';

/**
 * Cells are centred on the day's index, which counts from 0, so -0.5 is the left edge of the first
 * day.
 */
const lines = [-0.5, ...linesBetween(MONTH_CELLS)];
/**
 * Days count from 1 here: the line of day 5 is drawn at 4.5, the right edge of its cell, and its
 * number at 3.8.
 */
const labelledDays = [5, 10, 15, 20, 25, 30];

export function SymptomScoreChartMonthly({ drawingAreaHeight }: { drawingAreaHeight: number }) {
  const { white } = getTheme().colors;
  const month = useSelector(getBeginningOfMonthFromSelectedDaySelector);
  return (
    <ScorePlot
      overview="monthly"
      drawingAreaHeight={drawingAreaHeight}
      radius={3}
      ring={2.5}
      grid={
        <>
          <ShadedCells cells={weekendCells(month, MONTH_CELLS)} between={gridBand} color={white} opacity={0.2} />
          <GridColumns at={lines.filter((line) => !isAfterFifthDay(line))} between={gridBand} color={white} opacity={0.5} dashed />
          <GridColumns at={lines.filter(isAfterFifthDay)} between={gridBand} color={white} dashed />
        </>
      }
    >
      <GridColumns at={labelledDays.map((day) => day - 0.5)} color={white} dashed />
      {labelledDays.map((day) => (
        <PlotText key={day} date={day - 1.2} value={0.7} color={white}>
          {day}
        </PlotText>
      ))}
    </ScorePlot>
  );
}
