import { type AnswerValue, type QuestionDefinition, type QuestionnaireDefinition, type SubmissionAnswer } from '@kelvo/core/Api';

import { isNone, listOrNull, selectionIn } from './choices';
import { answerTo, questionIn } from './expressions';

type Answers = readonly SubmissionAnswer[];
type Selection = ReturnType<typeof selectionIn>;

const without = (selection: Selection, others: Selection) =>
  selection.filter(({ id, label }) => !others.some((other) => other.id === id && (id !== null || other.label === label)));

interface Versions<T> {
  /** As the server has it now. */
  latest: T;
  /** As it was when the user saw it. */
  known: T;
  /** As he has changed it. */
  own: T;
}

interface Values extends Versions<AnswerValue | undefined> {
  /** As he has sent it since, in saves that failed: it may have arrived all the same. */
  unheard: readonly AnswerValue[];
}

/** Of several choices, each counts for itself: who ticks an allergy here must not clear the one that he has ticked elsewhere. */
function joinedValue(question: QuestionDefinition | undefined, { latest, known, unheard, own = null }: Values): AnswerValue {
  const former = [known, ...unheard];
  if (former.every((value) => JSON.stringify(value) === JSON.stringify(own))) {
    return latest ?? own; // sent again without a change
  }
  const chosen = selectionIn(own);
  if (question?.type !== 'multiple_choice' || chosen.some((choice) => isNone(choice, question))) {
    return own;
  }
  const before = former.map((value) => selectionIn(value ?? null));
  const cleared = without(before.flat(), chosen);
  const ticked = chosen.filter((choice) => before.some((selection) => without([choice], selection).length > 0));
  const kept = without(selectionIn(latest ?? null), cleared).filter((choice) => !isNone(choice, question));
  return listOrNull([...kept, ...without(ticked, kept)]);
}

/**
 * The server takes all answers at once. What was answered on another device meanwhile must not be undone by them. `unheard` were sent from
 * here in saves that failed. Those that the server has all the same are from no other device: there the user's last word counts.
 */
export function joinedAnswers(
  questionnaire: QuestionnaireDefinition,
  { latest, known, own }: Versions<Answers>,
  unheard: Answers = [],
): Answers {
  if (JSON.stringify(latest) === JSON.stringify(known)) {
    return own;
  }
  const slugs = new Set([...latest, ...own].map(({ question }) => question));
  return [...slugs].flatMap((slug) => {
    const [theirs, before, mine] = [latest, known, own].map((answers) => answerTo(answers, slug));
    if (mine === before) {
      return theirs ?? [];
    }
    const sent = unheard.filter(({ question }) => question === slug).map(({ value }) => value);
    const values = { latest: theirs?.value, known: before?.value, unheard: sent, own: mine?.value };
    return mine ? { ...mine, value: joinedValue(questionIn(questionnaire, slug), values) } : [];
  });
}
