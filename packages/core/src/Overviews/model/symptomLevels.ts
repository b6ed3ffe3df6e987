import { type ChartPoint } from '../../Charts/plot';
import { computeTotalScore, levelForScore } from '../../Dashboard';
import { trackingDataFromDate } from '../../Tracking';

/** How bad the symptoms of each day were, from 0 to 4. Days without a valid score are omitted. */
export const getDataToDisplay = (days: readonly Date[]): ChartPoint[] =>
  days.flatMap((day, date) => {
    const score = computeTotalScore(trackingDataFromDate(day));
    return score === undefined || Number.isNaN(score) ? [] : [{ date, value: levelForScore(score) }];
  });
