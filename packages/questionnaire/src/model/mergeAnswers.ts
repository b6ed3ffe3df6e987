import { type AnswerValue, type QuestionDefinition, type QuestionnaireDefinition, type SubmissionAnswer } from '@kelvo/core/Api';

import { isNoneOfAbove, listOrNull, selectionIn } from './choices';
import { findAnswer, findQuestion } from './expressions';

type Answers = readonly SubmissionAnswer[];
type Selection = ReturnType<typeof selectionIn>;

const without = (selection: Selection, others: Selection) =>
  selection.filter(({ id, label }) => !others.some((other) => other.id === id && (id !== null || other.label === label)));

interface Versions<T> {
  /** The present state on the server. */
  latest: T;
  /** The state that the user saw before their change. */
  known: T;
  /** The state after the user's change. */
  own: T;
}

interface Values extends Versions<AnswerValue | undefined> {
  /** The values sent in failed saves since then. The server may have stored them nevertheless. */
  unheard: readonly AnswerValue[];
}

/** Merges multiple choices one by one: ticking an allergy here must not remove one that the user has ticked on another device. */
function joinedValue(question: QuestionDefinition | undefined, { latest, known, unheard, own = null }: Values): AnswerValue {
  const former = [known, ...unheard];
  if (former.every((value) => JSON.stringify(value) === JSON.stringify(own))) {
    return latest ?? own; // the user has not changed the answer
  }
  const chosen = selectionIn(own);
  if (question?.type !== 'multiple_choice' || chosen.some((choice) => isNoneOfAbove(choice, question))) {
    return own;
  }
  const before = former.map((value) => selectionIn(value ?? null));
  const cleared = without(before.flat(), chosen);
  const ticked = chosen.filter((choice) => before.some((selection) => without([choice], selection).length > 0));
  const kept = without(selectionIn(latest ?? null), cleared).filter((choice) => !isNoneOfAbove(choice, question));
  return listOrNull([...kept, ...without(ticked, kept)]);
}

/**
 * Merges this device's answers with the server's. A save replaces all answers, and must not undo what the user has answered on another
 * device in the meantime. `unheard` are answers from failed saves of this device. If the server has stored one nevertheless, it isn't
 * another device's answer, so the user's latest answer replaces it.
 */
export function mergeAnswers(
  questionnaire: QuestionnaireDefinition,
  { latest, known, own }: Versions<Answers>,
  unheard: Answers = [],
): Answers {
  if (JSON.stringify(latest) === JSON.stringify(known)) {
    return own;
  }
  const slugs = new Set([...latest, ...own].map(({ question }) => question));
  return [...slugs].flatMap((slug) => {
    const [theirs, before, mine] = [latest, known, own].map((answers) => findAnswer(answers, slug));
    if (mine === before) {
      return theirs ?? [];
    }
    const sent = unheard.filter(({ question }) => question === slug).map(({ value }) => value);
    const values = { latest: theirs?.value, known: before?.value, unheard: sent, own: mine?.value };
    return mine ? { ...mine, value: joinedValue(findQuestion(questionnaire, slug), values) } : [];
  });
}
