import { type Course, type CourseGroup, getCourseById, getCoursesByGroupId } from '../../../Api';
import { useProgramQuery } from '../hooks/useProgramQuery';

/** The group with its courses as they are now; as its list had them until they have come. */
export function useCourseGroup(group: CourseGroup, enabled = false) {
  const { data, error, isLoading, refetch } = useProgramQuery({
    queryKey: ['healthprogram.course.group.by.id', group.id],
    ask: () => getCoursesByGroupId(group.id),
    enabled,
  });
  return { courseGroup: { ...group, courses: data?.results ?? group.courses ?? [] }, error, isLoading, refetch };
}

export function useCourse(course: Course, enabled = false) {
  const { data, error, isLoading, refetch } = useProgramQuery({
    queryKey: ['healthprogram.course.by.id', course.id],
    ask: () => getCourseById(course.id),
    enabled,
  });
  return { course: { ...course, ...data?.results?.[0] }, error, isLoading, refetch };
}
