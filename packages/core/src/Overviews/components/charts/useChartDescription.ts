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
  bottom?: string;
  textOf?: (value: number) => string;
}

/** Returns a function for the names of days, for screen readers. Its argument counts the days of the period from 0. */
export function useDayName(overview: PeriodOverview): (date: number) => string {
  const { formatDate } = useIntl();
  const first = useSelector(overview === 'weekly' ? getMondayFromSelectedDaySelector : getBeginningOfMonthFromSelectedDaySelector);
  return (date) => formatDate(daysLater(first, date), overview === 'weekly' ? { weekday: 'long' } : { day: 'numeric', month: 'long' });
}

/** Returns a function that describes a chart day by day, for screen readers. */
export function useChartDescription(overview: PeriodOverview): (reading: Reading) => string {
  const formatMessage = useFormatMessage();
  const { formatNumber } = useIntl();
  const dayName = useDayName(overview);
  return ({ title, lines, top, bottom, textOf = (value) => formatNumber(value, { maximumFractionDigits: 1 }) }) => {
    const name = top && bottom ? formatMessage({ id: 'overview.chart.reading.scale' }, { title, top, bottom }) : title;
    const values = lines.map((line) => {
      const days = line.points.map(({ date, value }) => `${dayName(date)} ${textOf(value)}`);
      return [line.name, days.join(', ') || formatMessage({ id: 'overview.chart.reading.empty' })].filter(Boolean).join(': ');
    });
    return [name, ...values].join('. ');
  };
}
