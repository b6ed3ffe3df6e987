import { type Answer, idsIn } from './answers';
import { type Question, type Questionnaire, type Score, type ScoreName } from './model';
import { questionIn } from './questionnaires';

function pointsFor(question: Question | undefined, points: number | readonly number[], value: unknown): number | undefined {
  if (question && 'choices' in question && typeof points !== 'number') {
    return points[question.choices.findIndex(({ id }) => id === idsIn(value)[0])];
  }
  const highest = question?.type === 'integer' ? question.maximum : 10;
  const count = typeof value === 'string' && value.trim() ? Number(value) : NaN;
  return Number.isNaN(count) || typeof points !== 'number' ? undefined : Math.min(Math.max(count, 0), highest) * points;
}

/** The share of `highest` that each step of pain counts at least. So a pain of 7 is just above the first limit of `SSS`. */
const PAIN_SHARE = 0.052;

/** Undefined while one of the score's questions has no answer: an incomplete sum would look like a good score. */
function valueOf(questionnaire: Questionnaire, { points, pain = '', highest }: Score, answers: readonly Answer[]): number | undefined {
  const pointsOf = (slug: string, table: number | readonly number[]) => {
    const answer = answers.find(({ question }) => question === slug);
    return answer && pointsFor(questionIn(questionnaire, slug), table, answer.value);
  };
  const all = Object.entries(points).map(([slug, table]) => pointsOf(slug, table));
  if (!all.every((value) => value !== undefined)) {
    return undefined;
  }
  const sum = all.reduce((one, other) => one + other, 0);
  const withoutPain = sum - (pointsOf(pain, points[pain] ?? 0) ?? 0);
  // The other answers still count half. Otherwise, the score would stay the same when only they improve, such as the number of days with pain.
  return Math.max(sum, Math.round((pointsOf(pain, highest * PAIN_SHARE) ?? 0) + withoutPain / 2));
}

export function scoresOf(questionnaire: Questionnaire, answers: readonly Answer[]): Partial<Record<ScoreName, number>> {
  const scores = Object.entries(questionnaire.scores).map(([name, score]) => [name, valueOf(questionnaire, score, answers)] as const);
  return Object.fromEntries(scores.filter(([, value]) => value !== undefined));
}

/** In per cent: up to the first limit a score is low, from the second on it is high. The app's colours change at the same limits. */
const LIMITS: Partial<Record<ScoreName, readonly [number, number]>> = { SSS: [35, 60], QOL: [50, 75.01] };
const USUAL_LIMITS = [33.33, 70] as const;

/** 0 is good, 1 is middling, 2 is bad. */
export function bandOf(name: ScoreName, { highest, isHighGood }: Score, value: number): 0 | 1 | 2 {
  const [low, high] = LIMITS[name] ?? USUAL_LIMITS;
  const share = highest === 100 ? value : Math.round((value / highest) * 100);
  const band = share <= low ? 0 : share < high ? 1 : 2;
  return isHighGood ? ((2 - band) as 0 | 1 | 2) : band;
}
