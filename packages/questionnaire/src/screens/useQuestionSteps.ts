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
import { answerTo, getExpressionOutcome, questionIn } from '../model/expressions';
import { isAnswerValid } from '../model/isAnswerValid';
import { getBlockQuestions } from '../model/path';

interface Shown {
  slug: string;
  /** The answer in the input, saved or not. When omitted, the stored answer is shown, which another page of the section may change. */
  value?: AnswerValue;
  /** A note that the user must read before `pending` takes effect. */
  disclaimer?: ExpressionOutcome;
  pending?: ExpressionOutcome;
  /** The user has pressed the close button, so they leave the questionnaire after the note instead of continuing. */
  isLeaving?: boolean;
  /** The answer could not be saved, so the question stays open after its note. */
  isUnsaved?: boolean;
}

/** Leads the user through the questions of a section, and then to the section's outro. */
export function useQuestionSteps(startQuestionSlug: string) {
  const navigation = useNavigation();
  const { submission, submitAnswer, submittingAnswer, submittingError, userGroups, previousNavigationCache, onExit } = useQuestionnaire();
  const stored = submission?.answers ?? [];
  const storedValue = (slug: string) => answerTo(stored, slug)?.value || null;
  const show = (slug: string): Shown => ({ slug, value: storedValue(slug) });
  const [shown, setShown] = useState<Shown>({ slug: startQuestionSlug });
  const value = shown.value === undefined ? storedValue(shown.slug) : shown.value;
  const section = useSection(shown.slug);
  const steps = {
    section,
    value,
    disclaimer: shown.disclaimer,
    isUnsaved: shown.isUnsaved ?? false,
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
      onLeave: onExit,
    };
  }

  const { questionnaire, question, block } = section;
  const leadTo = (next: string | null) => {
    const target = questionIn(questionnaire, next);
    // Even a missing question is "shown": the page then displays an error and a retry button.
    if (next !== null && (!target || target.block === question.block)) {
      setShown(show(next));
    } else if (navigation.isFocused()) {
      const params = { nextQuestionSlug: next, previousQuestionSlug: question.slug };
      navigation.dispatch(StackActions.push(QuestionnaireScreenNames.SectionOutro, params));
      setShown({ slug: question.slug });
    }
  };
  const goOn = (outcome: ExpressionOutcome | undefined, isLeaving = false) => {
    if (!isLeaving) {
      leadTo(outcome?.type === OutcomeType.GO_TO ? (outcome.question ?? null) : outcome ? null : question.next);
    } else if (navigation.isFocused()) {
      onExit(); // unless a second press has already left while the answer was being saved
    }
  };

  /** Saves the answer and shows its disclaimer, if any. Only then does the user continue or leave. */
  const submit = async (isLeaving: boolean) => {
    const isUnsure = submittingError !== null;
    const answers = changedAnswers(question, value, { questionnaire, answers: stored, groups: userGroups, isUnsure });
    const { questionOutcome, disclaimerOutcome } = getExpressionOutcome(question, questionnaire, answers, userGroups);
    const showNote = (isUnsaved: boolean) => {
      setShown((before) => ({ ...before, disclaimer: disclaimerOutcome, pending: questionOutcome, isLeaving, isUnsaved }));
    };
    if (answers !== stored) {
      try {
        await submitAnswer({ ...submission, answers });
      } catch {
        // The page shows the error and keeps the answer. The disclaimer is shown anyway, because a warning can't wait for the connection.
        showNote(true);
        return;
      }
    }
    if (disclaimerOutcome) {
      showNote(false);
    } else {
      goOn(questionOutcome, isLeaving);
    }
  };
  const onPressNext = () => {
    sendEvent('question-answered-next-press', { questionnaire: questionnaire.slug, question: question.slug });
    void submit(false);
  };
  /** Saves a new answer first, because the user is told that all answers are saved. If that fails, a second press leaves anyway. */
  const onLeave = () => {
    const isNew = question.type !== QuestionType.INFO && JSON.stringify(value) !== JSON.stringify(storedValue(question.slug));
    if (isNew && isAnswerValid(question, value) && !submittingAnswer && !shown.isUnsaved) {
      refuseTaps(); // otherwise the second tap of a double tap would leave before a warning is shown
      void submit(true);
    } else {
      onExit();
    }
  };

  const onGoBack = () => {
    if (getBlockQuestions(questionnaire, block.id)[0] === question.slug) {
      navigation.goBack();
      return;
    }
    const before = (previousNavigationCache[question.slug] ?? []).flatMap((slug) => answerTo(stored, slug) ?? []);
    const [first, ...others] = before;
    if (!first) {
      SentryUtil.captureException(new Error('Corrupt questionnaire data'), {
        extra: { questionnaire: questionnaire.slug, question: question.slug },
      });
      return;
    }
    const isLater = (a: SubmissionAnswer, b: SubmissionAnswer) => Date.parse(a.answered) > Date.parse(b.answered);
    setShown(show(others.reduce((latest, answer) => (isLater(answer, latest) ? answer : latest), first).question));
  };

  const onDismiss = () => {
    setShown((before) => ({ ...before, disclaimer: undefined, pending: undefined }));
    if (!shown.isUnsaved) {
      goOn(shown.pending, shown.isLeaving);
    }
  };
  return { ...steps, onPressNext, onGoBack, onDismiss, onLeave };
}
