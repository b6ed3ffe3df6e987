import { type Question, type Questions } from './model';

/** The user's stage, stored as a group of the same name. The programme and the recipes depend on it. */
export type Stage = 'flare_up' | 'post_flare_up';
export type Result = 'DM1' | 'DM2' | 'DM3' | 'DM4' | 'DM5' | 'DM6' | 'DM7';

type Finding = 'flare-up' | 'active' | 'calm';

interface Row {
  finding: Finding;
  /** The row applies only to this stage and these last results; when omitted, to all. */
  stage?: Stage;
  last?: readonly (Result | undefined)[];
  result: Result;
  /** The user's new stage; unchanged when omitted. */
  next?: Stage | 'none';
}

/** The first row that fits determines the result. */
const table: readonly Row[] = [
  { finding: 'flare-up', stage: 'flare_up', result: 'DM6' },
  { finding: 'flare-up', result: 'DM5', next: 'flare_up' },
  { finding: 'active', stage: 'flare_up', result: 'DM2' },
  { finding: 'active', last: ['DM1', 'DM2'], result: 'DM2' },
  { finding: 'active', result: 'DM1' },
  { finding: 'calm', stage: 'flare_up', result: 'DM7', next: 'post_flare_up' },
  { finding: 'calm', last: ['DM1', 'DM2'], result: 'DM3' },
  // The time after a flare-up ends with two calm checks in a row, not counting the one that began it. Then the programme's weeks go on.
  { finding: 'calm', stage: 'post_flare_up', last: ['DM3', 'DM4'], result: 'DM4', next: 'none' },
  { finding: 'calm', result: 'DM4' },
];

/** From this many points on, the disease counts as active. */
const ACTIVE = 2;
/** Factors for converting a unit to the one in which `points` are defined. */
const units: Readonly<Record<string, number>> = { 'mg/dl': 10 };

function pointsOf(question: Question | undefined, data: unknown): number {
  if (!question || !('points' in question)) {
    return 0;
  }
  const { points } = question;
  const from = (value: number) => Math.max(0, ...Object.entries(points).map(([least, count]) => (value >= Number(least) ? count : 0)));
  switch (question.type) {
    case 'integer':
    case 'scale':
      return from(data as number);
    case 'decimal': {
      const { value, unit_value: unit } = data as { value: number; unit_value: string };
      return from(value * (units[unit] ?? 1));
    }
    default:
      return (data as { id: string }[]).reduce((sum, { id }) => sum + (points[id] ?? 0), 0);
  }
}

function findingOf(questions: Questions, answers: ReadonlyMap<string, unknown>): Finding {
  if (answers.get('flare_up') === true) {
    return 'flare-up';
  }
  const points = [...answers].reduce((sum, [slug, data]) => sum + pointsOf(questions[slug], data), 0);
  return points >= ACTIVE ? 'active' : 'calm';
}

/** The result of the check and the user's new stage. Both depend on the answers, on the previous stage and on the last result. */
export function judge(questions: Questions, answers: ReadonlyMap<string, unknown>, stage: Stage | undefined, last: Result | undefined) {
  const finding = findingOf(questions, answers);
  const row = table.find((one) => one.finding === finding && (!one.stage || one.stage === stage) && (!one.last || one.last.includes(last)));
  if (!row) {
    throw new Error(`No result for "${finding}".`);
  }
  const { result, next = stage } = row;
  return { result, stage: next === 'none' ? undefined : next };
}
