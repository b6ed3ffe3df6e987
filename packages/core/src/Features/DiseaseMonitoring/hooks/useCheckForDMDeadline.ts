import { dateDifference, formatDate } from '@kelvo/app-config/dates';
import { useQuery } from '@tanstack/react-query';
import { useSelector } from 'react-redux';

import { getProgramType } from '../../../Account';
import { DiseaseMonitoringApi, serverNowMs } from '../../../Api';

export const deadlineKey = ['DISEASE_MONITORING.GET_DEADLINE'];

/** Whether the user is to check his disease activity today, as the server has planned. */
export function useCheckForDMDeadline() {
  const programType = useSelector(getProgramType);
  const { data, refetch } = useQuery({
    queryKey: deadlineKey,
    queryFn: async () => (await DiseaseMonitoringApi.getDueDate()).data,
    enabled: programType === 'IBD',
    notifyOnChangeProps: 'all', // the same answer means something else on the next day
  });
  const deadline = data?.date;
  // By the server's clock: a phone whose own is a day ahead would never ask.
  const today = formatDate(new Date(serverNowMs()));
  const shouldShowDMModal = !!deadline && dateDifference(today, deadline) === 0;
  return { shouldShowDMModal, deadline, refetch };
}
