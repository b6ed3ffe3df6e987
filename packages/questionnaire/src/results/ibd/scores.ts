import { xAxisValues } from '@kelvo/app-config/constants';
import { type QuestionnaireReport } from '@kelvo/core/Api';

/** How high the bar of a 0 is, so that it can be seen. */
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

/** How high its bar is. A missing score has none. */
export const barOf = (value: number | null | undefined): number => (value == null ? 0 : value || STUB);

/** The programme asks at its beginning and then every four weeks. */
export const calculateWeek = (count: number): number => (count === 1 ? 1 : 4 * count - 4);

/** Whoever has missed a questionnaire has fewer reports than their number would say: "ibd-week-8" tells better where it belongs. */
export const weekOf = ({ slug = '' }: QuestionnaireReport, index: number): number =>
  Number(/-week-(\d+)$/.exec(slug)?.[1] ?? calculateWeek(index + 1));

/** The lowest and the highest score; nothing if there never was one. */
export function rangeOf(reports: readonly QuestionnaireReport[], { field }: IBDScore): string {
  const known = reports.flatMap((report) => report[field] ?? []);
  return [...new Set([Math.min(...known), Math.max(...known)])].filter(Number.isFinite).join(' - ');
}

/** The latest score against the one before; nothing if one of them is missing: then nobody can say whether it has improved. */
export function changeOf(reports: readonly QuestionnaireReport[], { field }: IBDScore): { result: number; difference: number } | undefined {
  const [previous, result] = reports.slice(-2).map((report) => report[field]);
  return previous === undefined || result === undefined ? undefined : { result, difference: result - previous };
}
