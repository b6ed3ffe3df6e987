import { type TrackingData } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';

import { getAllNonDeletedTrackingData, trackingDataFromDate } from '../../Tracking';
import { computeTotalScore } from './symptomScore';

/** The date in UTC as "YYYY-MM-DD": this is how the server counts days. */
export const utcDateOf = (date: Date): string => date.toISOString().slice(0, 10);

export interface DailySymptomScore {
  date: string;
  /** Undefined when no entry of that date counts towards the score. */
  symptomScore?: number;
}

/** The score of the current journal day. */
export const todaySymptomScore = (): number | undefined => computeTotalScore(trackingDataFromDate(now()));

/** The scores of all dates with entries. Slow for a long journal: after a save, use `rescoreDates` instead. */
export function getAllDailySymptomScores(): DailySymptomScore[] {
  const days = new Map<string, { trackingType: string; value?: number | null }[]>();
  for (const { timestamptracking, trackingType, value } of getAllNonDeletedTrackingData()) {
    if (timestamptracking) {
      const date = utcDateOf(timestamptracking);
      const day = days.get(date);
      if (day) {
        day.push({ trackingType, value });
      } else {
        days.set(date, [{ trackingType, value }]);
      }
    }
  }
  return [...days].map(([date, entries]) => ({ date, symptomScore: computeTotalScore(entries) }));
}

/** Updates the scores after a save. Reads only the dates of the saved entries again. */
export function rescoreDates(scores: readonly DailySymptomScore[], saved: readonly TrackingData[]): DailySymptomScore[] {
  const dates = new Set(saved.flatMap(({ timestamptracking }) => (timestamptracking ? utcDateOf(timestamptracking) : [])));
  const fresh = new Map(
    [...dates].map((date) => {
      const start = new Date(date);
      const end = new Date(start.getTime() + 86_400_000);
      const entries = getAllNonDeletedTrackingData().filtered('timestamptracking >= $0 AND timestamptracking < $1', start, end);
      return [date, entries.isEmpty() ? undefined : { date, symptomScore: computeTotalScore(entries) }];
    }),
  );
  const known = scores.flatMap((score) => (fresh.has(score.date) ? (fresh.get(score.date) ?? []) : score));
  const knownDates = new Set(scores.map(({ date }) => date));
  return [...known, ...[...fresh].flatMap(([date, score]) => (score && !knownDates.has(date) ? score : []))];
}
