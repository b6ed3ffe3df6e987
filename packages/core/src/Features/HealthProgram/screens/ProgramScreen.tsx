import { fireEvent } from '@kelvo/analytics';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useSeenEffect } from '../../../Notifications';
import { ProgramPage } from '../frame/ProgramPage';
import { useProgramData } from '../hooks/useProgramData';
import { useProgramState } from '../hooks/useProgramState';
import { useToolkitData } from '../hooks/useToolkitData';
import { useProgramModals } from '../milestones/useProgramModals';
import { ModuleContainer } from '../weeks/ModuleContainer';
import { useProgramModules } from '../weeks/useProgramModules';

/** The program as a list: the preparation and the twelve weeks. */
export function ProgramScreen() {
  const { articles, foodLists, reports, isLoading: areToolsLoading, refetch: refetchToolkit } = useToolkitData();
  const { programState, progress, refetch: refetchState } = useProgramState();
  const { title, introText, currentPhaseIndex } = useProgramData({ programState });
  const { modules, hideTerminators, retry, refetch: refetchModules } = useProgramModules();
  useProgramModals();

  const refresh = useCallback(async () => {
    await refetchState(); // must come first: it decides which weeks are unlocked
    await refetchModules();
    await refetchToolkit();
  }, [refetchState, refetchModules, refetchToolkit]);
  useSeenEffect(
    useCallback(() => {
      void refresh();
    }, [refresh]),
  );
  useFocusEffect(
    useCallback(() => {
      void fireEvent({ name: 'open_program' });
    }, []),
  );

  return (
    <ProgramPage
      testID="program_weeks"
      title={title}
      introText={introText}
      progress={progress}
      renderContent={() =>
        modules?.map((module, index) => <ModuleContainer key={module.id} {...{ module, index, hideTerminators, currentPhaseIndex }} />)
      }
      isLoading={!modules}
      onRetry={retry && (() => void refresh())}
      toolkit={{ articleData: articles, foodListData: foodLists, questionnaireData: reports, isLoading: areToolsLoading }}
    />
  );
}
