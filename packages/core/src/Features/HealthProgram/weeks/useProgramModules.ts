import { useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';

import { useUserGroups } from '../../../Account';
import { getAllModules, type ProgramWeek, retryUpTo } from '../../../Api';
import { MAX_PROGRAM_WEEKS } from '../../../Articles';
import { hasFirstLoadFailed, getRetryHandler } from '../../../UI/loading';
import { useProgramQuery } from '../hooks/useProgramQuery';
import { completePhase, numberedWeeks } from '../model/weeks';
import { emitModuleComplete, emitProgramCompleted, useModulePhaseCompleteListener } from '../programEvents';

const queryKey = ['MODULES_QUERY_KEY'];

/** All weeks of the program. They are loaded only when a screen calls `refetch`, because the tab is rendered before the user opens it. */
export function useProgramModules() {
  const client = useQueryClient();
  const { isRCTUser } = useUserGroups();
  const query = useProgramQuery({
    queryKey,
    ask: getAllModules,
    retry: retryUpTo(1), // only one retry: the page sends several requests one after the other, and the user waits for all of them
    enabled: hasFirstLoadFailed, // retries automatically after a failed first load; otherwise the screen calls `refetch`
  });
  const { data, refetch } = query;
  const modules = useMemo(() => data?.results && numberedWeeks(data.results), [data]);

  /** Stays true once the first phase is completed, even if the server later reports less progress. */
  const [isPrepared, setPrepared] = useState(false);
  if (!isPrepared && modules?.[0]?.modules_phases?.[0]?.module_progress === 1) {
    setPrepared(true);
  }

  useModulePhaseCompleteListener(({ id }) => {
    const answer = client.getQueryData<{ results?: readonly ProgramWeek[] }>(queryKey);
    if (!answer?.results) {
      return;
    }
    const { weeks, completed } = completePhase(answer.results, id);
    client.setQueryData(queryKey, { ...answer, results: weeks });
    const module = weeks[completed];
    if (module) {
      emitModuleComplete({ module, index: completed });
    }
    // Only for a server that doesn't list the preparation. The local backend does, and reports the end of the program as a milestone.
    if (weeks.length === MAX_PROGRAM_WEEKS && weeks.every(({ week_progress: progress }) => progress === 1)) {
      emitProgramCompleted();
    }
  });
  return { modules, retry: getRetryHandler(query), refetch, hideTerminators: !isPrepared && !isRCTUser };
}
