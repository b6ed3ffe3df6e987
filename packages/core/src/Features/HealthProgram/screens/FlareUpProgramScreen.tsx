import { getTheme } from '@kelvo/theme';
import { ActivityIndicator } from 'react-native';

import { useProgramData, useToolkitData } from '../courses/courseData';
import { CourseGroupContainer } from '../courses/CourseGroupContainer';
import { useDueCheck } from '../courses/useDueCheck';
import { ProgramPage } from '../frame/ProgramPage';
import { useRefetchOnFocus } from '../hooks/useRefetchOnFocus';

/** Courses that one opens as one feels, in place of the weeks. */
export function FlareUpProgramScreen() {
  const { colors } = getTheme();
  const { stage, name, description, backgroundColor, programId, courseGroups, isLoading, error, refetch } = useProgramData();
  const { articles, foodLists, reports } = useToolkitData(courseGroups);
  useDueCheck();
  useRefetchOnFocus(refetch);
  const groups = () =>
    isLoading ? (
      <ActivityIndicator color={colors.primary} style={{ flex: 1 }} />
    ) : (
      courseGroups?.map((group, place) => (
        <CourseGroupContainer key={group.id} courseGroup={group} state={place === 0 ? 'open' : 'closed'} programId={programId} />
      ))
    );
  return (
    <ProgramPage
      testID="program_courses"
      title={name}
      introText={description}
      color={backgroundColor && colors[backgroundColor]}
      renderContent={groups}
      error={error}
      onRetry={() => void refetch()}
      toolkit={{ articleData: articles, foodListData: foodLists, questionnaireData: reports, isLoading: false, stage }}
    />
  );
}
