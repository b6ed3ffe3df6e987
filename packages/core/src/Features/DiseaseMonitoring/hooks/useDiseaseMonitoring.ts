import { nowMs } from '@kelvo/platform/clock';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { type DiseaseMonitoringAnswer, DiseaseMonitoringApi, type DiseaseMonitoringQuestion, upTo } from '../../../Api';
import { useDietChange } from '../../../Diet';
import { setReminders } from '../../../Notifications';
import { useUnsavedText } from '../../../UI/forms';
import { isRefused } from '../../TwoFactorAuthentication';
import { getExpressionNext, nextExpressionQuestion } from '../model/expressions';
import { unreadResult } from '../model/unreadResult';
import { deadlineKey } from './useCheckForDMDeadline';

interface Callbacks {
  onComplete: (reply: Awaited<ReturnType<typeof DiseaseMonitoringApi.submitResults>>['data']) => void;
  onError: (error: unknown) => void;
}

const none: readonly DiseaseMonitoringQuestion[] = [];

/** The questions are about these days. */
const LONGEST_BREAK_MS = 12 * 3600_000;

/** One run of the check. Nothing of it is sent before the end: then all answers go to the server at once. */
export function useDiseaseMonitoring({ onComplete, onError }: Callbacks) {
  const queryClient = useQueryClient();
  const changeDiet = useDietChange(); // a flare-up may begin or end
  const { data, isLoading, error } = useQuery({
    queryKey: ['GET_DISEASE_MONITORING_QUESTIONS'],
    queryFn: async () => (await DiseaseMonitoringApi.getQuestionnaire()).data,
    retry: upTo(1), // the user waits for it
  });
  const getQuestionsError = data ? null : error; // the questions of an earlier check will do
  const failed = useEffectEvent(onError);
  useEffect(() => {
    if (getQuestionsError) {
      failed(getQuestionsError);
    }
  }, [getQuestionsError]);

  // Changed in place: an answer counts from the moment at which it is given, and redraws nothing.
  const [answers] = useState(() => new Map<string, DiseaseMonitoringAnswer>());
  const [way, setWay] = useState<readonly number[]>([0]);
  const questions = data?.questions ?? none;
  const currentQuestion = questions[way.at(-1) ?? 0];

  const {
    mutate: submit,
    isPending: isSubmitting,
    isSuccess: isOver,
    error: submitAnswersError,
  } = useMutation({
    mutationFn: async (results: Parameters<typeof DiseaseMonitoringApi.submitResults>[0]) => {
      await unreadResult.begin();
      return changeDiet(() => DiseaseMonitoringApi.submitResults(results));
    },
    onSuccess: ({ status, data: reply }) => {
      if (status === 200) {
        void queryClient.resetQueries({ queryKey: deadlineKey });
        void setReminders(); // the phone would still ask for this check
        onComplete(reply);
      }
    },
    onError: (failure) => {
      // The page says whom to call, and the answers stay in it.
      void (isRefused(failure) ? unreadResult.end() : unreadResult.postpone());
      onError(failure);
    },
  });

  // Who looks up his laboratory values in another app may find this one ended, and goes on where he was.
  useUnsavedText(
    `diseaseCheck ${questions.map(({ slug }) => slug).join(' ')}`,
    isOver || way.length === 1 ? '' : JSON.stringify({ answered: nowMs(), way, given: [...answers.values()] }),
    (kept) => {
      const before = JSON.parse(kept) as { answered: number; way: number[]; given: DiseaseMonitoringAnswer[] };
      if (nowMs() - before.answered < LONGEST_BREAK_MS) {
        before.given.forEach((answer) => answers.set(answer.slug, answer));
        setWay(before.way);
      }
    },
  );

  return {
    currentQuestion,
    currentAnswer: currentQuestion && answers.get(currentQuestion.slug),
    isFirstQuestion: way.length === 1,
    hasQuestions: questions.length > 0,
    isLoading,
    getQuestionsError,
    submitAnswersError,
    isSubmitting,
    setAnswerForQuestion(slug: string, value: unknown) {
      const type = questions.find((question) => question.slug === slug)?.type;
      answers.set(slug, { slug, data: type === 'integer' || type === 'scale' ? Number(value) : value });
    },
    gotoNextQuestion() {
      if (!currentQuestion) {
        return;
      }
      const [outcome] = getExpressionNext(currentQuestion, questions, answers);
      const next = nextExpressionQuestion(questions, currentQuestion, outcome);
      if (next === undefined) {
        submit({ answers: [...answers.values()].filter(({ data: answer }) => (answer ?? null) !== null), disease: data?.disease ?? '' });
      } else {
        setWay([...way, next]);
      }
    },
    gotoPreviousQuestion() {
      setWay(way.slice(0, -1));
    },
  };
}
