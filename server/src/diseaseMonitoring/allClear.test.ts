import { type Questions } from './model';
import { colitis } from './questions/colitis';
import { crohn } from './questions/crohn';
import { judge } from './results';

/** By question: the number from which on an answer is a minor sign, and the number from which on the user should see a doctor. */
const limits = {
  colitis: { days_with_blood: [1, 1], toilet: [4, 7], value: [150, 250] },
  crohn: { interruptions: [2, 4], belly: [4, 7], value: [5, 10] },
} as const;
/** Every choice that is neither minor nor harmless needs a doctor by itself. This includes choices that are added later. */
const minorChoices = ['nowhere', 'joints'];
const harmlessChoices = ['far', 'half', 'none'];

/** All possible answers to the question. For counts, those up to the second limit and the maximum are enough. */
function answersTo(questions: Questions, slug: string, [, bad]: readonly [number, number]): unknown[] {
  const question = questions[slug];
  switch (question?.type) {
    case 'integer':
      return [...Array(bad + 1).keys(), question.maximum];
    case 'scale':
      return [...Array(11).keys()];
    case 'single_choice':
      return Object.keys(question.choices).map((id) => [id]);
    case 'multiple_choice':
      return Object.keys(question.choices)
        .filter((id) => id !== 'none')
        .reduce<string[][]>((sets, id) => [...sets, ...sets.map((set) => [...set, id])], [['none']]);
    default:
      return [];
  }
}

test.each([
  ['colitis', colitis, limits.colitis, 'µg/g'],
  ['crohn', crohn, limits.crohn, 'mg/l'],
] as const)('the check for %s gives the all-clear exactly when there is at most one minor sign', (_, questions, known, unit) => {
  const bounds: Partial<Record<string, readonly [number, number]>> = known;
  const [note, bad] = known.value;
  const asked = Object.keys(questions).filter((slug) => answersTo(questions, slug, [0, 0]).length > 0);
  expect(asked).toHaveLength(4);
  const graveness = (slug: string, answer: unknown): number => {
    if (Array.isArray(answer)) {
      const findings = (answer as string[]).filter((id) => !harmlessChoices.includes(id));
      return findings.reduce((sum, id) => sum + (minorChoices.includes(id) ? 1 : 2), 0);
    }
    const [from, until] = bounds[slug] ?? [0, 0];
    return Number(answer) >= until ? 2 : Number(answer) >= from ? 1 : 0;
  };

  let ways: { answers: [string, unknown][]; hidden: number }[] = [undefined, note - 0.01, note, bad - 0.01, bad].map((value) => ({
    answers: value === undefined ? [['has_value', false]] : [['value', { value, unit_value: unit }]],
    hidden: value === undefined ? 0 : graveness('value', value),
  }));
  for (const slug of asked) {
    const given = answersTo(questions, slug, bounds[slug] ?? [0, 0]).map((answer) => ({
      data: Array.isArray(answer) ? (answer as string[]).map((id) => ({ id })) : answer,
      hidden: graveness(slug, answer),
    }));
    ways = ways.flatMap((way) =>
      given.map(({ data, hidden }) => ({ answers: [...way.answers, [slug, data]], hidden: way.hidden + hidden })),
    );
  }
  expect(ways.length).toBeGreaterThan(5000);
  const isClear = ({ answers }: (typeof ways)[number]) => judge(questions, new Map(answers), undefined, undefined).result === 'DM4';
  const wrong = ways.filter((way) => isClear(way) !== way.hidden < 2);
  expect(wrong.slice(0, 3)).toEqual([]);
});
