import { type AnswerValue, type QuestionDefinition, type QuestionnaireDefinition, type SubmissionAnswer } from '@kelvo/core/Api';

import { isNone, listOrNull, selectionIn } from './choices';
import { answerTo, questionIn } from './expressions';

/** The same thing as the server has it now, as it was when the user saw it, and as he has changed it. */
interface Versions<T> {
  latest: T;
  known: T;
  own: T;
}

type Selection = ReturnType<typeof selectionIn>;
const without = (selection: Selection, others: Selection) =>
  selection.filter(({ id, label }) => !others.some((other) => other.id === id && (id !== null || other.label === label)));

/** Of several choices, each counts for itself: who ticks an allergy here must not clear the one that he has ticked elsewhere. */
function joinedValue(question: QuestionDefinition | undefined, { latest, known, own }: Versions<AnswerValue | undefined>): AnswerValue {
  const [theirs, before, chosen] = [latest, known, own].map((value) => selectionIn(value ?? null)) as [Selection, Selection, Selection];
  if (question?.type !== 'multiple_choice' || chosen.some((choice) => isNone(choice, question))) {
    return own ?? null;
  }
  const kept = without(theirs, without(before, chosen)).filter((choice) => !isNone(choice, question));
  return listOrNull([...kept, ...without(without(chosen, before), kept)]);
}

/** The server takes all answers at once. What was answered on another device meanwhile must not be undone by them. */
export function joinedAnswers(
  questionnaire: QuestionnaireDefinition,
  { latest, known, own }: Versions<readonly SubmissionAnswer[]>,
): readonly SubmissionAnswer[] {
  if (JSON.stringify(latest) === JSON.stringify(known)) {
    return own;
  }
  const slugs = new Set([...latest, ...own].map(({ question }) => question));
  return [...slugs].flatMap((slug) => {
    const [theirs, before, mine] = [latest, known, own].map((answers) => answerTo(answers, slug));
    if (mine === before) {
      return theirs ?? [];
    }
    const values = { latest: theirs?.value, known: before?.value, own: mine?.value };
    return mine ? { ...mine, value: joinedValue(questionIn(questionnaire, slug), values) } : [];
  });
}
