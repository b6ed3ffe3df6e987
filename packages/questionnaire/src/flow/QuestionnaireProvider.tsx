import { getSubmissionByQuestionnaireSlug, lacksAnswer, type QuestionnaireSubmission, type SubmissionAnswer } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { useToast } from '@kelvo/core/UI/toasts';
import { alert } from '@kelvo/platform/alerts';
import { now } from '@kelvo/platform/clock';
import { useMutation } from '@tanstack/react-query';
import { type ReactNode, useContext, useMemo, useRef, useState } from 'react';

import { APIContext } from '../APIContext';
import { mergeAnswers } from '../model/mergeAnswers';
import { buildPreviousNavigationCache } from '../model/path';
import { type CompletionScreenType } from './completionScreenType';
import { LoadingUI } from './LoadingUI';
import { useQuestionnaireQueries, useSubmissionSaver } from './queries';
import { QuestionnaireContext, type QuestionnaireContextValue } from './QuestionnaireContext';
import { RetryUI } from './RetryUI';

export interface QuestionnaireProviderProps {
  slug: string;
  userGroups: readonly string[];
  completionScreenType?: CompletionScreenType;
  onExit: () => void;
  /** Called once the server has stored that the questionnaire is completed. */
  onCompleted?: () => void;
  canSkip?: boolean;
  children: ReactNode;
}

/** Loads a questionnaire with the user's answers, and saves changed answers to the server. */
export function QuestionnaireProvider({
  slug,
  userGroups,
  completionScreenType = 'results-default',
  onExit,
  onCompleted,
  canSkip = true,
  children,
}: QuestionnaireProviderProps) {
  if (!slug) {
    throw new Error('Questionnaire Slug must be provided');
  }
  const client = useContext(APIContext);
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const { questionnaire, submission, reload, isFetching, hasFailed, ...loaded } = useQuestionnaireQueries(client, slug);
  const save = useSubmissionSaver(client);
  const { mutateAsync, isPending, error } = useMutation({
    mutationFn: async (prepare: () => Promise<QuestionnaireSubmission>) => save(await prepare()),
  });
  /** The answers sent in failed saves since the last successful one. The server may have stored them nevertheless. */
  const unheard = useRef<readonly SubmissionAnswer[]>([]);
  const [isCompleting, setCompleting] = useState(false);
  const [isIncomplete, setIncomplete] = useState(false);

  /** Completes the questionnaire. Remounts the navigator, so that the user can't go back from the last page to earlier ones. */
  const endQuestionnaire = async (onDone?: () => void) => {
    setCompleting(true);
    setIncomplete(false);
    try {
      await mutateAsync(async () => ({ ...(await getSubmissionByQuestionnaireSlug(client, slug)), completed: now().toISOString() }));
      onDone?.();
      onCompleted?.();
    } catch (failure) {
      // The flow starts again. Without a message, the user would think that their press had no effect.
      const mustGoOn = lacksAnswer(failure);
      if (mustGoOn) {
        await reload(); // the server's questions or answers differ from those shown here
        setIncomplete(true);
      }
      const [title, message] = mustGoOn
        ? (['questionnaires.v3.incomplete.title', 'questionnaires.v3.incomplete.message'] as const)
        : (['error.somethingWentWrong', '_common.errorTryAgain'] as const);
      toast.error({ title: formatMessage({ id: title }), message: formatMessage({ id: message }) });
    } finally {
      setCompleting(false);
    }
  };
  const completeQuestionnaire = (onDone?: () => void) => {
    const title = formatMessage({ id: 'articles.questionnaire.confirmCompletion.title' });
    alert(title, formatMessage({ id: 'articles.questionnaire.confirmCompletion.message' }), [
      { text: formatMessage({ id: 'articles.questionnaire.confirmCompletion.cancel' }), style: 'cancel' },
      {
        text: formatMessage({ id: 'articles.questionnaire.confirmCompletion.confirm' }),
        onPress: () => void endQuestionnaire(onDone),
      },
    ]);
  };
  const exit = () => {
    onExit();
    if (!submission?.completed && !isPending && !error) {
      toast.success({
        title: formatMessage({ id: 'questionnaires.v3.section.pausequestionnaire.success.notification.title' }),
        message: formatMessage({ id: 'questionnaires.v3.section.pausequestionnaire.success.notification.text' }),
      });
    }
  };

  const blocks = useMemo(() => {
    const used = new Set(Object.values(questionnaire?.questions ?? {}).map(({ block }) => block));
    return loaded.blocks?.filter(({ id }) => used.has(id));
  }, [questionnaire, loaded.blocks]);
  const previousNavigationCache = useMemo(() => (questionnaire ? buildPreviousNavigationCache(questionnaire) : {}), [questionnaire]);

  if (isFetching || isCompleting) {
    return <LoadingUI />;
  }
  if (hasFailed || !questionnaire || !blocks || !submission) {
    return <RetryUI onRetry={() => void reload()} />;
  }
  const value: QuestionnaireContextValue = {
    slug,
    questionnaire,
    submission,
    blocks,
    isLoading: false,
    submitAnswer: async ({ answers: own }) => {
      await mutateAsync(async () => {
        const latest = await getSubmissionByQuestionnaireSlug(client, slug);
        const versions = { latest: latest.answers, known: submission.answers, own };
        const answers = mergeAnswers(questionnaire, versions, unheard.current);
        unheard.current = [...unheard.current, ...own];
        return { ...latest, answers };
      });
      unheard.current = [];
    },
    submittingAnswer: isPending,
    submittingError: error,
    completeQuestionnaire,
    completionScreenType,
    userGroups,
    onExit: exit,
    previousNavigationCache,
    canSkip,
    reload: () => void reload(),
    isIncomplete,
  };
  return <QuestionnaireContext.Provider value={value}>{children}</QuestionnaireContext.Provider>;
}
