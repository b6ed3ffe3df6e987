import { type Answer, idsIn } from './answers';
import { isRequired, type Questionnaire, type When } from './model';
import { questionsOf } from './questionnaires';

/** Evaluates a condition in the same way as the app. */
function holds(when: When, answers: readonly Answer[], groups: readonly string[]): boolean {
  if (when.type !== 'comparison') {
    return when.type === 'default' || groups.includes(when.group);
  }
  const [{ question }, { value }] = when.parts;
  const chosen = idsIn(answers.find((answer) => answer.question === question)?.value);
  return chosen.some((id) => (String(id) === value) === (when.operator === '=='));
}

const isEmpty = (value: unknown) => value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

/** The slug of the first unanswered question that the user must answer. A score without this answer would look like a good one. */
export function missingAnswer(questionnaire: Questionnaire, answers: readonly Answer[], groups: readonly string[]): string | undefined {
  const questions = questionsOf(questionnaire);
  for (let place = 0; ;) {
    const [slug, question] = questions[place] ?? [];
    if (!question || (isRequired(question) && isEmpty(answers.find((answer) => answer.question === slug)?.value))) {
      return slug;
    }
    const jump = question.rules?.find((rule) => 'goTo' in rule && holds(rule.when, answers, groups));
    place = jump && 'goTo' in jump ? questions.findIndex(([name]) => name === jump.goTo) : place + 1;
  }
}
