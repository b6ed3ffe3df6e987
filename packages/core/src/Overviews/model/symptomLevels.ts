import { type ChartPoint } from '../../Charts/plot';
import { computeTotalScore, levelForScore } from '../../Dashboard';
import { trackingDataFromDate } from '../../Tracking';

/** How bad each day was, from 0 to 4. Days without a symptom, or with a value that nothing can be computed from, are left out. */
export const getDataToDisplay = (days: readonly Date[]): ChartPoint[] =>
  days.flatMap((day, date) => {
    const score = computeTotalScore(trackingDataFromDate(day));
    return score === undefined || Number.isNaN(score) ? [] : [{ date, value: levelForScore(score) }];
  });
