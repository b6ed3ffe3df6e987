import { type Question, type Questionnaire, type Rule } from './model';
import { questionIn, questionnaires, questionsOf } from './questionnaires';

/** All questions that may follow the given one: the targets of its jumps, and the next question in order. */
function waysOn(questionnaire: Questionnaire, slug: string): string[] {
  const all = questionsOf(questionnaire).map(([name]) => name);
  const jumps = (questionIn(questionnaire, slug)?.rules ?? []).flatMap((rule) => ('goTo' in rule ? [rule.goTo] : []));
  return [...jumps, ...all.slice(all.indexOf(slug) + 1).slice(0, 1)];
}

const textsIn = (value: unknown): unknown[] => {
  if (Array.isArray(value)) {
    const isPair = value.length === 2 && value.every((part) => typeof part === 'string');
    return isPair ? value : value.flatMap(textsIn);
  }
  return typeof value === 'object' && value !== null ? Object.values(value).flatMap(textsIn) : [];
};

const conditionsIn = (rules: readonly Rule[] = []) => rules.flatMap(({ when }) => (when.type === 'comparison' ? [when.parts] : []));

describe.each(questionnaires.map((questionnaire) => [questionnaire.slug, questionnaire] as const))('%s', (_, questionnaire) => {
  const questions = questionsOf(questionnaire);
  const names = questions.map(([name]) => name);
  const hasChoice = (question: Question | undefined, id: number) =>
    question !== undefined && 'choices' in question && question.choices.some((choice) => choice.id === id);

  test('has unique question names and block ids, and refers only to questions and choices that exist', () => {
    expect(new Set(names).size).toBe(names.length);
    expect(new Set(questionnaire.blocks.map(({ id }) => id)).size).toBe(questionnaire.blocks.length);
    const missing = questions.flatMap(([name, question]) => [
      ...waysOn(questionnaire, name).filter((next) => !names.includes(next)),
      ...conditionsIn(question.rules).filter(
        ([{ question: asked }, { value }]) => !hasChoice(questionIn(questionnaire, asked), Number(value)),
      ),
      ...('choices' in question ? [question.other, question.none].filter((id) => id !== undefined && !hasChoice(question, id)) : []),
    ]);
    expect(missing).toEqual([]);
    expect(questionnaire.signs.filter(({ question, choice }) => !hasChoice(questionIn(questionnaire, question), choice))).toEqual([]);
  });

  test('lists every alarm sign that can be ticked among the danger signs of the result', () => {
    const asked = questionIn(questionnaire, 'alarm_signs');
    const choices = asked && 'choices' in asked ? asked.choices.filter(({ id }) => id !== asked.none) : [];
    expect(choices).toHaveLength(4);
    const named = questionnaire.signs.filter(({ kind, question }) => kind === 'Danger' && question === 'alarm_signs');
    expect(named.map(({ choice }) => choice)).toEqual(choices.map(({ id }) => id));
  });

  test('jumps only forward, so that the questionnaire always ends', () => {
    const back = names.flatMap((name, place) => waysOn(questionnaire, name).filter((next) => names.indexOf(next) <= place));
    expect(back).toEqual([]);
  });

  test('has every text in both languages', () => {
    expect(textsIn(questionnaire).length).toBeGreaterThan(40);
    expect(textsIn(questionnaire).filter((text) => !String(text).trim())).toEqual([]);
  });

  test('gives points only for questions that everybody must answer, and each score ranges from 0 to its highest value', () => {
    const jumpedOver = names.filter((__, place) =>
      names.some((earlier, from) => from < place && waysOn(questionnaire, earlier).some((next) => names.indexOf(next) > place)),
    );
    for (const { points, highest } of Object.values(questionnaire.scores)) {
      const ranges = Object.entries(points).map(([name, table]) => {
        const question = questionIn(questionnaire, name);
        expect(question).toBeDefined();
        expect(question?.isOptional).toBeUndefined();
        expect(jumpedOver).not.toContain(name);
        if (typeof table === 'number') {
          return [0, table * (question?.type === 'integer' ? question.maximum : 10)] as const;
        }
        expect(question).toMatchObject({ type: 'single_choice', choices: { length: table.length } });
        return [Math.min(...table), Math.max(...table)] as const;
      });
      expect(ranges.reduce((sum, [low]) => sum + low, 0)).toBe(0);
      expect(ranges.reduce((sum, [, high]) => sum + high, 0)).toBe(highest);
    }
  });
});

test.each(['IBS-main', 'ibd-main', 'HB-main'])('%s contains all questions that the program needs at its start', (slug) => {
  const questionnaire = questionnaires.find((entry) => entry.slug === slug) as Questionnaire;
  const names = questionsOf(questionnaire).map(([name]) => name);
  expect(questionnaire.blocks.length).toBeGreaterThanOrEqual(4);
  expect(names.length).toBeGreaterThanOrEqual(25);
  expect(names).toEqual(expect.arrayContaining(['allergies', 'intolerances', 'motivation', 'alarm_signs']));
});
