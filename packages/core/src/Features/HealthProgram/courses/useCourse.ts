import { type Course, type CourseGroup, getCourseById, getCoursesByGroupId } from '../../../Api';
import { getRetryHandler } from '../../../UI/loading';
import { useProgramQuery } from '../hooks/useProgramQuery';

/** The group with its current courses. Until they are loaded, `courses` contains the ones from the given `group`. */
export function useCourseGroup(group: CourseGroup, enabled = false) {
  const { data, isLoading, refetch } = useProgramQuery({
    queryKey: ['healthprogram.course.group.by.id', group.id],
    ask: () => getCoursesByGroupId(group.id),
    enabled,
  });
  return { courseGroup: { ...group, courses: data?.results ?? group.courses ?? [] }, isLoading, refetch };
}

export function useCourse(course: Course, enabled = false) {
  const query = useProgramQuery({
    queryKey: ['healthprogram.course.by.id', course.id],
    ask: () => getCourseById(course.id),
    enabled,
  });
  const { data, isLoading, refetch } = query;
  const own = data?.results?.[0];
  // A collapsed course is not refetched, but its group is. So recent progress may exist only in the group's data.
  const listed = new Map(course.articles?.map(({ id, progress }) => [id, Number(progress) || 0]));
  const articles = own?.articles?.map((article) => ({
    ...article,
    progress: Math.max(Number(article.progress) || 0, listed.get(article.id) ?? 0),
  }));
  return { course: { ...course, ...own, ...(articles && { articles }) }, isLoading, retry: getRetryHandler(query), refetch };
}
