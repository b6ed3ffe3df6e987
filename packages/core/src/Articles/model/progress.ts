export const ArticleCardStatus = { available: 'available', new: 'new', completed: 'completed' } as const;
export const CourseStatus = {
  available: 'available',
  partiallyCompleted: 'partiallyCompleted',
  completed: 'completed',
  locked: 'locked',
} as const;

/** 0 to 1, sometimes as a text. */
export type Progress = number | string | null | undefined;

export const isArticleCompleted = (progress: Progress): boolean =>
  typeof progress === 'string' ? Number.parseInt(progress, 10) === 1 : progress === 1;

interface Course {
  articles?: readonly { progress?: Progress }[];
}
interface CourseGroup {
  courses?: readonly Course[];
}

export const getCourseStatus = (course: Course) => getCourseGroupStatus({ courses: [course] });

/** Never `locked`: courses are locked by the program, not by the state of their articles. */
export function getCourseGroupStatus({ courses }: CourseGroup) {
  if (courses?.every(({ articles }) => articles?.every(({ progress }) => isArticleCompleted(progress)))) {
    return CourseStatus.completed;
  }
  const isBegun = courses?.some(({ articles }) => articles?.some(({ progress }) => Number(progress) > 0));
  return isBegun ? CourseStatus.partiallyCompleted : CourseStatus.available;
}
