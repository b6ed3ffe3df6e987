/*
 * Sets up ScorePlot for a week, with dashed lines between the days and short names of weekdays.
 * DecoratorLabel gets its scales from useScales, so it has to be rendered inside a plot, here the
 * lower one.
 */
import { getTheme } from '@kelvo/theme';
import { Polygon } from 'react-native-svg';
import { useSelector } from 'react-redux';

import { GridColumns, linesBetween, PlotText, useScales, gridBand } from '../../../Charts/plot';
import { useIntl } from '../../../Language';
import { daysLater } from '../../model/periods';
import { getMondayFromSelectedDaySelector, type WithOverviews } from '../../overviewsSlice';
import { ScorePlot } from './ScorePlot';

/**
 * Computed once for all renders, since a week has a fixed number of days.
 */
const betweenDays = linesBetween(7);

export function SymptomScoreChart({ drawingAreaHeight }: { drawingAreaHeight: number }) {
  const { white } = getTheme().colors;
  return (
    <ScorePlot
      overview="weekly"
      drawingAreaHeight={drawingAreaHeight}
      radius={6}
      ring={5.5}
      grid={<GridColumns at={betweenDays} between={gridBand} color={white} opacity={0.5} dashed />}
    >
      <GridColumns at={betweenDays} color={white} opacity={0.5} dashed />
      <DecoratorLabel />
    </ScorePlot>
  );
}

/** The names of the weekdays, and a mark below the day whose entries are open. */
function DecoratorLabel() {
  const { white } = getTheme().colors;
  const { formatDate } = useIntl();
  const { x, y } = useScales();
  const monday = useSelector(getMondayFromSelectedDaySelector);
  // Counts from Monday as 0, so the check below compares with undefined; a test for truth would
  // leave out Monday.
  const openDay = useSelector(({ overviews }: WithOverviews) => overviews.detailViewDayIndex);
  // For day 2, the base of the triangle runs from 1.8 to 2.2 at height 0, and its tip is at 0.3,
  // short of the names at 0.7.
  return (
    <>
      {[0, 1, 2, 3, 4, 5, 6].map((date) => (
        <PlotText key={date} date={date} value={0.7} color={white}>
          {formatDate(daysLater(monday, date), { weekday: 'short' })}
        </PlotText>
      ))}
      {openDay !== undefined && (
        <Polygon points={`${x(openDay - 0.2)},${y(0)} ${x(openDay)},${y(0.3)} ${x(openDay + 0.2)},${y(0)}`} fill={white} />
      )}
    </>
  );
}
