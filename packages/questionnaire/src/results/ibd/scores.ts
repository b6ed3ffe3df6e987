import { xAxisValues } from '@kelvo/app-config/constants';
import { type QuestionnaireReport } from '@kelvo/core/Api';

/** The height of the bar for a score of 0, so that the bar is visible. */
const STUB = 1;

/** In the order of their tabs and bars. The higher a score, the worse. */
export const scores = [
  {
    key: 'sym',
    field: 'scoreSSS',
    text: 'textSSS',
    label: xAxisValues.IBS_SSS,
    title: 'ibd.questionnaire.results.summary.functional.symptoms',
    name: 'ibd.questionnaire.results.accordion.functional.symptoms',
    color: 'iosBlue',
    ground: 'iosBlueOpacity',
  },
  {
    key: 'anx',
    field: 'scoreGAD7',
    text: 'textGAD7',
    label: xAxisValues.GAD_7,
    title: 'ibd.questionnaire.results.summary.anxiety',
    name: 'ibd.questionnaire.results.accordion.anxiety',
    color: 'riskyYellow',
    ground: 'riskyYellowOpacity',
  },
  {
    key: 'dep',
    field: 'scorePHQ9',
    text: 'textPHQ9',
    label: xAxisValues.PHQ_9,
    title: 'ibd.questionnaire.results.summary.depression',
    name: 'ibd.questionnaire.results.accordion.depression',
    color: 'primary',
    ground: 'primaryOpacity',
  },
  {
    key: 'fat',
    field: 'scoreFACIT',
    text: 'textFACIT',
    label: xAxisValues.FACIT_F,
    title: 'ibd.questionnaire.results.summary.fatigue',
    name: 'ibd.questionnaire.results.accordion.fatigue',
    color: 'babyRed',
    ground: 'babyRedOpacity',
  },
  {
    key: 'qua',
    field: 'scoreSIBDQ',
    text: 'textSIBDQ',
    label: xAxisValues.SIBDQ,
    title: 'ibd.questionnaire.results.summary.quality.of.life.impairment',
    name: 'ibd.questionnaire.results.accordion.quality.of.life.impairment',
    color: 'emptyStatePurple',
    ground: 'emptyStatePurpleOpacity',
  },
] as const;

export type IBDScore = (typeof scores)[number];

/** The height of a score's bar. A missing score has no bar. */
export const getBarHeight = (value: number | null | undefined): number => (value == null ? 0 : value || STUB);

/** The week of the user's nth questionnaire: the first is due at the beginning of the program, the next ones every four weeks. */
export const calculateWeek = (count: number): number => (count === 1 ? 1 : 4 * count - 4);

/** The week of a report, from a slug such as "ibd-week-8". The index is only the fallback: it is wrong after a missed questionnaire. */
export const weekOf = ({ slug = '' }: QuestionnaireReport, index: number): number =>
  Number(/-week-(\d+)$/.exec(slug)?.[1] ?? calculateWeek(index + 1));

/** The lowest and the highest score, empty if there is none. */
export function rangeOf(reports: readonly QuestionnaireReport[], { field }: IBDScore): string {
  const known = reports.flatMap((report) => report[field] ?? []);
  return [...new Set([Math.min(...known), Math.max(...known)])].filter(Number.isFinite).join(' - ');
}

/** The latest score and its difference from the previous one, `undefined` if either is missing. */
export function getScoreChange(
  reports: readonly QuestionnaireReport[],
  { field }: IBDScore,
): { result: number; difference: number } | undefined {
  const [previous, result] = reports.slice(-2).map((report) => report[field]);
  return previous === undefined || result === undefined ? undefined : { result, difference: result - previous };
}
