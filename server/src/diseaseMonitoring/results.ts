import { type Question, type Questions } from './model';

/** The names of the groups that steer the programme and the recipes. */
export type Stage = 'flare_up' | 'post_flare_up';
export type Result = 'DM1' | 'DM2' | 'DM3' | 'DM4' | 'DM5' | 'DM6' | 'DM7';

type Finding = 'flare-up' | 'active' | 'calm';

interface Row {
  finding: Finding;
  /** Any, unless named. */
  stage?: Stage;
  last?: readonly (Result | undefined)[];
  result: Result;
  /** Where the user is from now on; unless named, he stays where he is. */
  next?: Stage | 'none';
}

/** The first row that fits. */
const table: readonly Row[] = [
  { finding: 'flare-up', stage: 'flare_up', result: 'DM6' },
  { finding: 'flare-up', result: 'DM5', next: 'flare_up' },
  { finding: 'active', stage: 'flare_up', result: 'DM2' },
  { finding: 'active', last: ['DM1', 'DM2'], result: 'DM2' },
  { finding: 'active', result: 'DM1' },
  { finding: 'calm', stage: 'flare_up', result: 'DM7', next: 'post_flare_up' },
  { finding: 'calm', last: ['DM1', 'DM2'], result: 'DM3' },
  // Calm twice in a row: the weeks of the programme go on.
  { finding: 'calm', stage: 'post_flare_up', last: ['DM3', 'DM4'], result: 'DM4', next: 'none' },
  { finding: 'calm', result: 'DM4' },
];

/** So many points speak for an inflammation. */
const ACTIVE = 2;
/** How much of the unit in which the points count. */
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

/** What the answers mean for somebody in this stage whose last check ended so. */
export function judge(questions: Questions, answers: ReadonlyMap<string, unknown>, stage: Stage | undefined, last: Result | undefined) {
  const finding = findingOf(questions, answers);
  const row = table.find((one) => one.finding === finding && (!one.stage || one.stage === stage) && (!one.last || one.last.includes(last)));
  if (!row) {
    throw new Error(`No result for "${finding}".`);
  }
  const { result, next = stage } = row;
  return { result, stage: next === 'none' ? undefined : next };
}
