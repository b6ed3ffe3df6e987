import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type AnswerValue, type ExpressionOutcome, OutcomeType, QuestionType, type SubmissionAnswer } from '@kelvo/core/Api';
import { refuseTaps } from '@kelvo/platform/touches';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent } from '../flow/events';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { QuestionnaireScreenNames } from '../flow/screenNames';
import { useSection } from '../flow/useSection';
import { changedAnswers } from '../model/changedAnswers';
import { findAnswer, getExpressionOutcome, findQuestion } from '../model/expressions';
import { isAnswerValid } from '../model/isAnswerValid';
import { getBlockQuestions } from '../model/path';

interface Shown {
  slug: string;
  /** The answer in the input, saved or not. When omitted, the stored answer is shown, which another page of the section may change. */
  value?: AnswerValue;
  /** The answer from before the save that led to this question: if the save has dropped it, because the path changed, it is still shown. */
  earlier?: AnswerValue;
  /** A disclaimer that the user must read before they continue or leave. */
  note?: { outcome: ExpressionOutcome; onRead: () => void };
  /** The answer that could not be saved. While it is unchanged, the close button leaves without saving it. */
  unsaved?: AnswerValue;
}

/** Leads the user through the questions of a section, and then to the section's outro. */
export function useQuestionSteps(startQuestionSlug: string) {
  const navigation = useNavigation();
  const { submission, submitAnswer, submittingAnswer, submittingError, userGroups, previousNavigationCache } = useQuestionnaire();
  const stored = submission?.answers ?? [];
  const storedValue = (slug: string) => findAnswer(stored, slug)?.value || null;
  const [shown, setShown] = useState<Shown>({ slug: startQuestionSlug });
  const initialValue = findAnswer(stored, shown.slug) ? storedValue(shown.slug) : (shown.earlier ?? null);
  const value = shown.value === undefined ? initialValue : shown.value;
  const section = useSection(shown.slug);
  const steps = {
    section,
    value,
    disclaimer: shown.note?.outcome,
    isUnsaved: shown.unsaved !== undefined,
    setAnswerValue: (changed: AnswerValue) => {
      setShown((before) => ({ ...before, value: changed }));
    },
  };
  if (!section || !submission) {
    return {
      ...steps,
      onPressNext: () => undefined,
      onGoBack: () => navigation.goBack(),
      onDismiss: () => undefined,
      onLeave: (exit: () => void) => exit(),
    };
  }

  const { questionnaire, question, block } = section;
  const leadTo = (next: string | null) => {
    const target = findQuestion(questionnaire, next);
    // Even a missing question is "shown": the page then displays an error and a retry button.
    if (next !== null && (!target || target.block === question.block)) {
      // Not as `value`: `stored` is from before the save, which may have loaded an answer that the user has given on another device.
      setShown({ slug: next, earlier: storedValue(next) });
    } else if (navigation.isFocused()) {
      const params = { nextQuestionSlug: next, previousQuestionSlug: question.slug };
      navigation.dispatch(StackActions.push(QuestionnaireScreenNames.SectionOutro, params));
      setShown({ slug: question.slug });
    }
  };
  const goOn = (outcome: ExpressionOutcome | undefined, exit?: () => void) => {
    if (!exit) {
      leadTo(outcome?.type === OutcomeType.GO_TO ? (outcome.question ?? null) : outcome ? null : question.next);
    } else if (navigation.isFocused()) {
      exit(); // unless a second press has already left while the answer was being saved
    }
  };

  /** Saves the answer and shows its disclaimer, if any. After both, the user continues, or leaves if `exit` is given. */
  const submit = async (exit?: () => void) => {
    const isUnsure = submittingError !== null;
    const answers = changedAnswers(question, value, { questionnaire, answers: stored, groups: userGroups, isUnsure });
    const { questionOutcome, disclaimerOutcome: outcome } = getExpressionOutcome(question, questionnaire, answers, userGroups);
    let isSaved = answers === stored;
    let isRead = !outcome;
    const goOnWhenDone = () => {
      if (isSaved && isRead) {
        goOn(questionOutcome, exit);
      }
    };
    if (outcome) {
      const onRead = () => {
        isRead = true;
        goOnWhenDone();
      };
      // Shown before the answer is saved, because a warning can't wait for the connection.
      setShown((before) => ({ ...before, note: { outcome, onRead } }));
    }
    if (!isSaved) {
      try {
        await submitAnswer({ ...submission, answers });
        isSaved = true;
      } catch {
        // The page shows the error and keeps the answer. A user who has gone back meanwhile is led to it again.
        setShown((before) => ({ ...before, ...(before.slug !== question.slug && { slug: question.slug, value }), unsaved: value }));
      }
    }
    goOnWhenDone();
  };
  const onPressNext = () => {
    sendEvent('question-answered-next-press', { questionnaire: questionnaire.slug, question: question.slug });
    void submit();
  };
  /** Saves a new answer first, because the user is told that all answers are saved. If that fails, a second press leaves anyway. */
  const onLeave = (exit: () => void) => {
    const isNew = question.type !== QuestionType.INFO && JSON.stringify(value) !== JSON.stringify(storedValue(question.slug));
    const hasFailed = JSON.stringify(value) === JSON.stringify(shown.unsaved);
    if (isNew && isAnswerValid(question, value) && !submittingAnswer && !hasFailed) {
      refuseTaps(); // otherwise the second tap of a double tap would leave before the answer is saved
      void submit(exit);
    } else {
      exit();
    }
  };

  const onGoBack = () => {
    if (getBlockQuestions(questionnaire, block.id)[0] === question.slug) {
      navigation.goBack();
      return;
    }
    const before = (previousNavigationCache[question.slug] ?? []).flatMap((slug) => findAnswer(stored, slug) ?? []);
    const [first, ...others] = before;
    if (!first) {
      SentryUtil.captureException(new Error('Corrupt questionnaire data'), {
        extra: { questionnaire: questionnaire.slug, question: question.slug },
      });
      return;
    }
    const isLater = (a: SubmissionAnswer, b: SubmissionAnswer) => Date.parse(a.answered) > Date.parse(b.answered);
    setShown({ slug: others.reduce((latest, answer) => (isLater(answer, latest) ? answer : latest), first).question });
  };

  const onDismiss = () => {
    setShown((before) => ({ ...before, note: undefined }));
    shown.note?.onRead();
  };
  return { ...steps, onPressNext, onGoBack, onDismiss, onLeave };
}
