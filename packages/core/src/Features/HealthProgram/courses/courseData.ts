import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { FLARE_UP, getUserGroups, POST_FLARE_UP, useCurrentProgram, useUserGroups } from '../../../Account';
import { type CourseGroup, getCourseGroups } from '../../../Api';
import { useFormatMessage } from '../../../Language';
import { getRetryHandler } from '../../../UI/loading';
import { diseaseNames, getFirstDisease } from '../hooks/useProgramData';
import { useProgramQuery } from '../hooks/useProgramQuery';

const stages = {
  [FLARE_UP]: { description: 'ibd.flare_up.description', color: 'destructiveRed' },
  [POST_FLARE_UP]: { description: 'ibd.post_flare_up.description', color: 'lavender' },
} as const;

function useCourseGroups() {
  const { userInFlareUp } = useUserGroups();
  const query = useProgramQuery({
    queryKey: ['healthprogram.courses'],
    ask: getCourseGroups,
    enabled: userInFlareUp,
  });
  return { courseGroups: query.data?.results, retry: getRetryHandler(query), refetch: query.refetch };
}

/** The program of a user who is in a flare-up, or in the phase after it. */
export function useProgramData() {
  const formatMessage = useFormatMessage();
  const groups = useSelector(getUserGroups);
  const disease = useSelector(getFirstDisease) ?? '';
  const { programId } = useCurrentProgram();
  // A user in both groups has already reached the phase after the flare-up.
  const stage = ([POST_FLARE_UP, FLARE_UP] as const).find((name) => groups.includes(name));
  const look = stage && stages[stage];
  const nameId = diseaseNames[disease];
  return {
    stage,
    name: nameId ? formatMessage({ id: nameId }) : '',
    description: look ? formatMessage({ id: look.description }) : '',
    backgroundColor: look?.color,
    programId,
    ...useCourseGroups(),
  };
}

/** The toolkit items of all courses, by type. Courses have no articles for the library. */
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
