/*
 * Draws one group of courses as an accordion row with a nested row for each course. The listed
 * group appears at once, and the courses that `useCourseGroup` loads take the place of its own.
 * The `state` prop is read as a starting point: it decides whether the row begins expanded, and it
 * also fixes the background colour. Within the group, the first course starts open and the others
 * start closed.
 */
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { type CourseGroup } from '../../../Api';
import { getCourseGroupStatus } from '../../../Articles';
import { useFormatMessage } from '../../../Language';
import { Accordion } from '../frame/Accordion';
import { useRefetchOnFocus } from '../hooks/useRefetchOnFocus';
import { CourseContainer } from './CourseContainer';
import { useCourseGroup } from './useCourse';

interface CourseGroupContainerProps {
  courseGroup: CourseGroup;
  /** The initial state. */
  state: 'open' | 'closed';
  programId: number;
}

export function CourseGroupContainer({ courseGroup: listed, state, programId }: CourseGroupContainerProps) {
  const formatMessage = useFormatMessage();
  const { aquaHaze, white } = getTheme().colors;
  const isFirst = state === 'open';
  const [isOpen, setOpen] = useState(isFirst);
  // The query and the refetch on focus depend on the initial state, not on `isOpen`. Expanding a
  // group that began closed does not enable them.
  const { courseGroup, isLoading, refetch } = useCourseGroup(listed, isFirst);
  useRefetchOnFocus(refetch, isFirst);
  const { id, title, courses } = courseGroup;
  return (
    <Accordion
      config="courseGroup"
      testID={`course_group_${id}`}
      title={title}
      subTitle={formatMessage({ id: 'articles.program.courseCount' }, { count: courses.length })}
      status={getCourseGroupStatus(courseGroup)}
      type="article"
      isLoading={isLoading}
      isOpen={isOpen}
      onToggle={() => {
        setOpen(!isOpen);
      }}
      style={[styles.group, { backgroundColor: isFirst ? aquaHaze : white }]}
    >
      {courses.map((course, place) => (
        <CourseContainer key={course.id} course={course} state={place === 0 ? 'open' : 'closed'} programId={programId} />
      ))}
    </Accordion>
  );
}

const styles = StyleSheet.create({ group: { paddingHorizontal: 16, paddingVertical: 8 } });
