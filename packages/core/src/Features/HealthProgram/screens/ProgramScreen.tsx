import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OfflineWarning } from '../../../Articles/components';
import { useFormatMessage } from '../../../Language';
import { SafeAreaViewWithInsets } from '../../../UI/layouts';
import { BaseAnimation, LottieAnimation } from '../../../UI/overlays';
import { ProgramOptionsModal } from '../frame/ProgramOptionsModal';
import { ScrollAnimation } from '../frame/ScrollAnimation';
import { useProgramData } from '../hooks/useProgramData';
import { useProgramState } from '../hooks/useProgramState';
import { useToolkitData } from '../hooks/useToolkitData';
import { useProgramModals } from '../milestones/useProgramModals';
import { Toolkit } from '../toolkit/Toolkit';
import { ModuleContainer } from '../weeks/ModuleContainer';
import { useProgramModules } from '../weeks/useProgramModules';

/** The preparation and the twelve weeks. */
export function ProgramScreen() {
  const formatMessage = useFormatMessage();
  const { primary } = getTheme().colors;
  const { articles, foodLists, reports, isLoading: areToolsLoading, refetch: refetchToolkit } = useToolkitData();
  const { programState, progress, refetch: refetchState } = useProgramState();
  const { title, introText, currentPhaseIndex } = useProgramData({ programState });
  const { modules, hideTerminators, isLoading, error, refetch: refetchModules } = useProgramModules();
  useProgramModals();
  const [hasOptions, setOptions] = useState(false);
  const toggleOptions = () => {
    setOptions(!hasOptions);
  };

  const refresh = useCallback(async () => {
    await refetchState(); // first, for the weeks open by it
    await refetchModules();
    await refetchToolkit();
  }, [refetchState, refetchModules, refetchToolkit]);
  useFocusEffect(
    useCallback(() => {
      void refresh();
      void fireEvent({ name: 'open_program' });
    }, [refresh]),
  );

  const loader = useMemo(() => BaseAnimation({ primaryColor: primary }), [primary]);
  const weeks = () =>
    isLoading ? (
      <View style={styles.loading}>
        <LottieAnimation source={loader} style={styles.loader} />
      </View>
    ) : (
      modules?.map((module, index) => <ModuleContainer key={module.id} {...{ module, index, hideTerminators, currentPhaseIndex }} />)
    );
  return (
    <View style={styles.page}>
      <SafeAreaViewWithInsets edges={['top']} style={[styles.page, { backgroundColor: primary }]}>
        <ScrollAnimation
          testID="program_weeks"
          title={title}
          preTitle={`${formatMessage({ id: 'ibd.disease.pre_title' })} ${title}`}
          introText={introText}
          progress={progress}
          onMenuPress={toggleOptions}
          error={error}
          renderError={() => <OfflineWarning onRetry={() => void refresh()} />}
          renderContent={weeks}
        />
      </SafeAreaViewWithInsets>
      <Toolkit articleData={articles} foodListData={foodLists} questionnaireData={reports} isLoading={areToolsLoading} />
      <ProgramOptionsModal isVisible={hasOptions} toggleVisibility={toggleOptions} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loader: { width: 50, height: 50 },
});
