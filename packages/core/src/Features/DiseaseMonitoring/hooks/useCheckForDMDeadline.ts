import { dateDifference, formatDate } from '@kelvo/app-config/dates';
import { useQuery } from '@tanstack/react-query';
import { useSelector } from 'react-redux';

import { getProgramType } from '../../../Account';
import { DiseaseMonitoringApi, serverNowMs } from '../../../Api';

export const deadlineKey = ['DISEASE_MONITORING.GET_DEADLINE'];

/** Tells whether the check of the disease activity is due today, according to the date from the server. */
export function useCheckForDMDeadline() {
  const programType = useSelector(getProgramType);
  const { data, refetch } = useQuery({
    queryKey: deadlineKey,
    queryFn: async () => (await DiseaseMonitoringApi.getDueDate()).data,
    enabled: programType === 'IBD',
    notifyOnChangeProps: 'all', // re-renders even when the response is unchanged: the check may have become due overnight
  });
  const deadline = data?.date;
  // Uses the server's time: on a phone whose clock is a day ahead, the check would become due a day early or never.
  const today = formatDate(new Date(serverNowMs()));
  const shouldShowDMModal = !!deadline && dateDifference(today, deadline) === 0;
  return { shouldShowDMModal, deadline, refetch };
}
