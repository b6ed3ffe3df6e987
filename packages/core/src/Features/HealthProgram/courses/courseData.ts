import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { FLARE_UP, getUserGroups, POST_FLARE_UP, useCurrentProgram, useUserGroups, type WithAccountInfo } from '../../../Account';
import { type CourseGroup, getCourseGroups } from '../../../Api';
import { useReportedProgress } from '../../../Articles';
import { type MessageId, useFormatMessage } from '../../../Language';

const names: Record<string, MessageId | undefined> = { 'IBD:UC': 'ibd.uc.name', 'IBD:CD': 'ibd.cd.name' };
const getFirstDisease = ({ accountInfo }: WithAccountInfo) => accountInfo.diseases[0];

const stages = {
  [FLARE_UP]: { description: 'ibd.flare_up.description', color: 'destructiveRed' },
  [POST_FLARE_UP]: { description: 'ibd.post_flare_up.description', color: 'lavender' },
} as const;

function useCourseGroups() {
  const { userInFlareUp } = useUserGroups();
  const progressIsReported = useReportedProgress();
  const { data, error, isLoading, refetch } = useQuery({
    queryKey: ['healthprogram.courses'],
    queryFn: async () => {
      await progressIsReported();
      return (await getCourseGroups()).data;
    },
    enabled: userInFlareUp,
  });
  return { courseGroups: data?.results, error, isLoading, refetch };
}

/** The program of somebody who is in a flare-up, or in the time after it. */
export function useProgramData() {
  const formatMessage = useFormatMessage();
  const groups = useSelector(getUserGroups);
  const disease = useSelector(getFirstDisease) ?? '';
  const { programId } = useCurrentProgram();
  // Whoever is in both groups has the flare-up behind him.
  const stage = ([POST_FLARE_UP, FLARE_UP] as const).find((name) => groups.includes(name));
  const look = stage && stages[stage];
  const nameId = names[disease];
  return {
    stage,
    name: nameId ? formatMessage({ id: nameId }) : '',
    description: look ? formatMessage({ id: look.description }) : '',
    backgroundColor: look?.color,
    programId,
    ...useCourseGroups(),
  };
}

/** What the courses give the user to look things up. There is no library among it. */
export function useToolkitData(groups: readonly CourseGroup[] | undefined) {
  return useMemo(() => {
    const items = (groups ?? []).flatMap(({ toolkit = [] }) => toolkit);
    return {
      articles: [],
      reports: items.filter(({ type }) => type === 'report'),
      foodLists: items.filter(({ type }) => type === 'food_list'),
    };
  }, [groups]);
}
