import { useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';

import { getPhaseById, type ModulePhase } from '../../../Api';
import { isArticleCompleted, useProgressUpdateListener } from '../../../Articles';
import { getRetryHandler } from '../../../UI/loading';
import { useProgramQuery } from '../hooks/useProgramQuery';
import { emitModulePhaseComplete } from '../programEvents';

/** A phase, with its articles once `enabled` is true. Articles that the user finishes are ticked without waiting for the server. */
export function usePhaseData(summary: ModulePhase, enabled = false) {
  const client = useQueryClient();
  const queryKey = ['healthprogram.phase.by.id', summary.id];
  const query = useProgramQuery({
    queryKey,
    ask: () => getPhaseById(summary.id),
    enabled,
  });
  const { data, isLoading, refetch } = query;
  // A collapsed phase is not refetched, but its week is. So recent progress may exist only in `summary`.
  const module_progress = Math.max(summary.module_progress, data?.module_progress ?? 0);
  const phase = useMemo(() => ({ ...summary, articles: [], ...data, module_progress }), [summary, data, module_progress]);

  useProgressUpdateListener((finished) => {
    const cached = client.getQueryData<ModulePhase>(queryKey);
    if (!enabled || !cached?.articles?.some(({ id }) => id === finished.id)) {
      return;
    }
    const articles = cached.articles.map((article) => (article.id === finished.id ? { ...article, progress: 1 } : article));
    const isCompleted = articles.every(({ progress }) => isArticleCompleted(progress));
    const next = { ...cached, articles, ...(isCompleted && { module_progress: 1 }) };
    client.setQueryData(queryKey, next);
    if (isCompleted) {
      emitModulePhaseComplete({ ...summary, ...next });
    }
  });
  return { phase, isLoading, retry: getRetryHandler(query), refetch };
}
