import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type AnswerValue, type ExpressionOutcome, OutcomeType, type SubmissionAnswer } from '@kelvo/core/Api';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent } from '../flow/events';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { QuestionnaireScreenNames } from '../flow/screenNames';
import { useSection } from '../flow/useSection';
import { changedAnswers } from '../model/changedAnswers';
import { answerTo, getExpressionOutcome, questionIn } from '../model/expressions';
import { getBlockQuestions } from '../model/path';

interface Shown {
  slug: string;
  /** Not saved yet. Missing as long as the stored one counts, which another page of the same section may change. */
  value?: AnswerValue;
  /** It must be read before `pending` takes effect. */
  disclaimer?: ExpressionOutcome;
  pending?: ExpressionOutcome;
  /** The answer could not be saved, so that the question stays after its note. */
  isUnsaved?: boolean;
}

/** Leads from question to question inside a section, and out of it at its end. */
export function useQuestionSteps(startQuestionSlug: string) {
  const navigation = useNavigation();
  const { submission, submitAnswer, submittingError, userGroups, previousNavigationCache } = useQuestionnaire();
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
    return { ...steps, onPressNext: async () => undefined, onGoBack: () => navigation.goBack(), onDismiss: () => undefined };
  }

  const { questionnaire, question, block } = section;
  const leadTo = (next: string | null) => {
    const target = questionIn(questionnaire, next);
    // What isn't there is "shown", too: the page says so and offers to load it again.
    if (next !== null && (!target || target.block === question.block)) {
      setShown(show(next));
    } else if (navigation.isFocused()) {
      const params = { nextQuestionSlug: next, previousQuestionSlug: question.slug };
      navigation.dispatch(StackActions.push(QuestionnaireScreenNames.SectionOutro, params));
      setShown({ slug: question.slug });
    }
  };
  const follow = (outcome: ExpressionOutcome | undefined) => {
    leadTo(outcome?.type === OutcomeType.GO_TO ? (outcome.question ?? null) : outcome ? null : question.next);
  };

  const onPressNext = async () => {
    sendEvent('question-answered-next-press', { questionnaire: questionnaire.slug, question: question.slug });
    const isUnsure = submittingError !== null;
    const answers = changedAnswers(question, value, { questionnaire, answers: stored, groups: userGroups, isUnsure });
    const { questionOutcome, disclaimerOutcome } = getExpressionOutcome(question, questionnaire, answers, userGroups);
    const showNote = (isUnsaved: boolean) => {
      setShown((before) => ({ ...before, disclaimer: disclaimerOutcome, pending: questionOutcome, isUnsaved }));
    };
    if (answers !== stored) {
      try {
        await submitAnswer({ ...submission, answers });
      } catch {
        // The page shows why, and keeps the answer. What it warns of can't wait for the connection.
        showNote(true);
        return;
      }
    }
    if (disclaimerOutcome) {
      showNote(false);
    } else {
      follow(questionOutcome);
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
      follow(shown.pending);
    }
  };
  return { ...steps, onPressNext, onGoBack, onDismiss };
}
