import { useQuery } from '@tanstack/react-query';

import { type Course, type CourseGroup, getCourseById, getCoursesByGroupId } from '../../../Api';
import { useReportedProgress } from '../../../Articles';

/** The group with its courses as they are now; as its list had them until they have come. */
export function useCourseGroup(group: CourseGroup, enabled = false) {
  const progressIsReported = useReportedProgress();
  const { data, error, isLoading, refetch } = useQuery({
    queryKey: ['healthprogram.course.group.by.id', group.id],
    queryFn: async () => {
      await progressIsReported();
      return (await getCoursesByGroupId(group.id)).data;
    },
    enabled,
  });
  return { courseGroup: { ...group, courses: data?.results ?? group.courses ?? [] }, error, isLoading, refetch };
}

export function useCourse(course: Course, enabled = false) {
  const progressIsReported = useReportedProgress();
  const { data, error, isLoading, refetch } = useQuery({
    queryKey: ['healthprogram.course.by.id', course.id],
    queryFn: async () => {
      await progressIsReported();
      return (await getCourseById(course.id)).data;
    },
    enabled,
  });
  return { course: { ...course, ...data?.results?.[0] }, error, isLoading, refetch };
}
