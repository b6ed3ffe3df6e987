import { nowMs } from '@kelvo/platform/clock';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { type DiseaseMonitoringAnswer, DiseaseMonitoringApi, type DiseaseMonitoringQuestion, retryUpTo } from '../../../Api';
import { useDietChange } from '../../../Diet';
import { setReminders, useAppState } from '../../../Notifications';
import { ANSWER_LIFETIME_MS, useUnsavedText } from '../../../UI/forms';
import { isRejectedByServer } from '../../TwoFactorAuthentication';
import { getExpressionNext, nextExpressionQuestion } from '../model/expressions';
import { unreadResult } from '../model/unreadResult';
import { deadlineKey } from './useCheckForDMDeadline';

interface Callbacks {
  onComplete: (reply: Awaited<ReturnType<typeof DiseaseMonitoringApi.submitResults>>['data']) => void;
  onError: (error: unknown) => void;
  /** Called when the user returns to an unfinished check whose last answer is older than `ANSWER_LIFETIME_MS`. */
  onExpire: () => void;
}

const none: readonly DiseaseMonitoringQuestion[] = [];

/** One run of the check. All answers are sent to the server together, after the last question. */
export function useDiseaseMonitoring({ onComplete, onError, onExpire }: Callbacks) {
  const queryClient = useQueryClient();
  const changeDiet = useDietChange(); // the result may start or end a flare-up, which changes the diet
  const { data, isLoading, error } = useQuery({
    queryKey: ['GET_DISEASE_MONITORING_QUESTIONS'],
    queryFn: async () => (await DiseaseMonitoringApi.getQuestionnaire()).data,
    retry: retryUpTo(1), // only one retry, because the user is waiting for the questions
  });
  const getQuestionsError = data ? null : error; // cached questions from an earlier check are good enough
  const failed = useEffectEvent(onError);
  useEffect(() => {
    if (getQuestionsError) {
      failed(getQuestionsError);
    }
  }, [getQuestionsError]);

  // The map is mutated: an answer is available immediately and does not cause a re-render.
  const [answers] = useState(() => new Map<string, DiseaseMonitoringAnswer>());
  const [way, setWay] = useState<readonly number[]>([0]);
  /** When the user last went on to another question. A look at the app must not renew it. */
  const [answered, setAnswered] = useState(nowMs);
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
        void setReminders(); // otherwise the phone would still remind the user of this check
        onComplete(reply);
      }
    },
    onError: (failure) => {
      // The screen keeps the answers for another attempt and says whom to call in an emergency.
      void (isRejectedByServer(failure) ? unreadResult.end() : unreadResult.postpone());
      onError(failure);
    },
  });

  // The phone may end this app while the user looks up laboratory values in another one. The check then continues where it was.
  useUnsavedText(
    `diseaseCheck ${questions.map(({ slug }) => slug).join(' ')}`,
    isOver || way.length === 1 ? '' : JSON.stringify({ answered, way, given: [...answers.values()] }),
    (kept) => {
      const before = JSON.parse(kept) as { answered: number; way: number[]; given: DiseaseMonitoringAnswer[] };
      if (nowMs() - before.answered < ANSWER_LIFETIME_MS) {
        before.given.forEach((answer) => answers.set(answer.slug, answer));
        setWay(before.way);
        setAnswered(before.answered);
      }
    },
  );

  useAppState({
    onForeground() {
      if (!isSubmitting && !isOver && nowMs() - answered >= ANSWER_LIFETIME_MS) {
        onExpire();
      }
    },
  });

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
        setAnswered(nowMs());
      }
    },
    gotoPreviousQuestion() {
      setWay(way.slice(0, -1));
    },
  };
}
