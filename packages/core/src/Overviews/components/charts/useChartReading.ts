/*
 * Turns the points of a chart into one text for screen readers. useChartReading joins the title
 * with a passage for each line, and takes the name of each day from useDayName. Both depend on the
 * selected day in the store, which fixes where the week or month begins.
 */
import { useSelector } from 'react-redux';

import { type ChartPoint } from '../../../Charts/plot';
import { useFormatMessage, useIntl } from '../../../Language';
import { daysLater } from '../../model/periods';
import { getBeginningOfMonthFromSelectedDaySelector, getMondayFromSelectedDaySelector } from '../../overviewsSlice';
import { type PeriodOverview } from '../../overviewsTypes';

interface Reading {
  title: string;
  lines: readonly { name?: string; points: readonly ChartPoint[] }[];
  /** What the ends of a scale from 0 to 100 mean. */
  top?: string;
  /**
   * The scale is described only if both top and bottom are given; otherwise the title stands
   * alone.
   */
  bottom?: string;
  textOf?: (value: number) => string;
}

/** Names the days of a period as they are read aloud. */
export function useDayName(overview: PeriodOverview): (date: number) => string {
  const { formatDate } = useIntl();
  // Dates of points are offsets from this day: in a week, 0 is Monday and 2 is Wednesday.
  const first = useSelector(overview === 'weekly' ? getMondayFromSelectedDaySelector : getBeginningOfMonthFromSelectedDaySelector);
  return (date) => formatDate(daysLater(first, date), overview === 'weekly' ? { weekday: 'long' } : { day: 'numeric', month: 'long' });
}

/** Says what a chart shows, day by day, to those who can't see it. */
export function useChartReading(overview: PeriodOverview): (reading: Reading) => string {
  const formatMessage = useFormatMessage();
  const { formatNumber } = useIntl();
  const dayName = useDayName(overview);
  return ({ title, lines, top, bottom, textOf = (value) => formatNumber(value, { maximumFractionDigits: 1 }) }) => {
    const name = top && bottom ? formatMessage({ id: 'overview.chart.reading.scale' }, { title, top, bottom }) : title;
    const values = lines.map((line) => {
      const days = line.points.map(({ date, value }) => `${dayName(date)} ${textOf(value)}`);
      // A line without points gets the message for an empty chart. The filter drops a missing
      // name, so that no colon is left at the start.
      return [line.name, days.join(', ') || formatMessage({ id: 'overview.chart.reading.empty' })].filter(Boolean).join(': ');
    });
    return [name, ...values].join('. ');
  };
}
