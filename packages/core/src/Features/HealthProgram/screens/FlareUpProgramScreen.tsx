import { getTheme } from '@kelvo/theme';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { OfflineWarning } from '../../../Articles/components';
import { useFormatMessage } from '../../../Language';
import { SafeAreaViewWithInsets } from '../../../UI/layouts';
import { useProgramData, useToolkitData } from '../courses/courseData';
import { CourseGroupContainer } from '../courses/CourseGroupContainer';
import { ProgramOptionsModal } from '../frame/ProgramOptionsModal';
import { ScrollAnimation } from '../frame/ScrollAnimation';
import { Toolkit } from '../toolkit/Toolkit';

/** Courses that one opens as one feels, in place of the weeks. */
export function FlareUpProgramScreen() {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const { stage, name, description, backgroundColor, programId, courseGroups, isLoading, error, refetch } = useProgramData();
  const { articles, foodLists, reports } = useToolkitData(courseGroups);
  const [hasOptions, setOptions] = useState(false);
  const toggleOptions = () => {
    setOptions(!hasOptions);
  };
  useFocusEffect(
    useCallback(() => {
      void refetch({ cancelRefetch: false });
    }, [refetch]),
  );
  const color = backgroundColor && colors[backgroundColor];
  const groups = () =>
    isLoading ? (
      <ActivityIndicator color={colors.primary} style={styles.page} />
    ) : (
      courseGroups?.map((group, place) => (
        <CourseGroupContainer key={group.id} courseGroup={group} state={place === 0 ? 'open' : 'closed'} programId={programId} />
      ))
    );
  return (
    <View style={styles.page}>
      <SafeAreaViewWithInsets edges={['top']} style={[styles.page, { backgroundColor: color ?? colors.primary }]}>
        <ScrollAnimation
          testID="program_courses"
          title={name}
          preTitle={`${formatMessage({ id: 'ibd.disease.pre_title' })} ${name}`}
          introText={description}
          bgColor={color}
          onMenuPress={toggleOptions}
          error={error}
          renderError={() => <OfflineWarning onRetry={() => void refetch()} />}
          renderContent={groups}
        />
      </SafeAreaViewWithInsets>
      <Toolkit articleData={articles} foodListData={foodLists} questionnaireData={reports} isLoading={false} stage={stage} />
      <ProgramOptionsModal isVisible={hasOptions} toggleVisibility={toggleOptions} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
