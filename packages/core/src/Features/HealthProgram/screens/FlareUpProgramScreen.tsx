import { getTheme } from '@kelvo/theme';

import { useProgramData, useToolkitData } from '../courses/courseData';
import { CourseGroupContainer } from '../courses/CourseGroupContainer';
import { useDueCheck } from '../courses/useDueCheck';
import { ProgramPage } from '../frame/ProgramPage';
import { useRefetchOnFocus } from '../hooks/useRefetchOnFocus';

/** Replaces the weeks during and after a flare-up: courses that the user can open in any order. */
export function FlareUpProgramScreen() {
  const { colors } = getTheme();
  const { stage, name, description, backgroundColor, programId, courseGroups, retry, refetch } = useProgramData();
  const { articles, foodLists, reports } = useToolkitData(courseGroups);
  useDueCheck();
  useRefetchOnFocus(refetch);
  return (
    <ProgramPage
      testID="program_courses"
      title={name}
      introText={description}
      color={backgroundColor && colors[backgroundColor]}
      renderContent={() =>
        courseGroups?.map((group, place) => (
          <CourseGroupContainer key={group.id} courseGroup={group} state={place === 0 ? 'open' : 'closed'} programId={programId} />
        ))
      }
      isLoading={!courseGroups}
      onRetry={retry}
      toolkit={{ articleData: articles, foodListData: foodLists, questionnaireData: reports, isLoading: false, stage }}
    />
  );
}
