import { getTheme } from '@kelvo/theme';

/** A score and its traffic light. */
export interface ScoreBand {
  result: 'good' | 'risky' | 'bad';
  color: string;
  points: number;
}

/** A missing score has no traffic light: as a 0 it would look like the best there is, or the worst. */
export const bandOf = (getBand: (points: number) => ScoreBand, points: number | null | undefined): ScoreBand | undefined =>
  points == null ? undefined : getBand(points);

function band(result: ScoreBand['result'], points: number): ScoreBand {
  const { primary, riskyYellow, carrotRed } = getTheme().colors;
  return { result, color: { good: primary, risky: riskyYellow, bad: carrotRed }[result], points };
}

/** Symptoms of an irritable bowel, from 0 to 100. */
export const getSSSResult = (points: number) => band(points <= 35 ? 'good' : points < 60 ? 'risky' : 'bad', points);
/** Quality of life with an irritable bowel: here a high score is a good one. */
export const getQOLResult = (points: number) => band(points <= 50 ? 'bad' : points <= 75 ? 'risky' : 'good', points);

/** Symptoms of heartburn and reflux. */
export const getSODAResult = (points: number) => band(points <= 33.33 ? 'good' : points < 70 ? 'risky' : 'bad', points);
/** Quality of life with heartburn and reflux: here, too, a high score is a good one. */
export const getQOLResultHB = (points: number) => band(points <= 33.33 ? 'bad' : points < 70 ? 'risky' : 'good', points);
