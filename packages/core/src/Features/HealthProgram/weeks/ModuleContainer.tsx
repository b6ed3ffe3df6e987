import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ProgramWeek } from '../../../Api';
import { CourseStatus } from '../../../Articles';
import { useFormatMessage } from '../../../Language';
import { Accordion } from '../frame/Accordion';
import { useSavedState } from '../frame/useSavedState';
import { type RowState, statusOf, weekStateOf } from '../model/rowStates';
import { PhaseContainer } from './PhaseContainer';

interface ModuleContainerProps {
  module: ProgramWeek;
  index: number;
  hideTerminators: boolean;
  currentPhaseIndex?: number;
}

/** A week of the program. */
export function ModuleContainer({ module, index, hideTerminators, currentPhaseIndex = 0 }: ModuleContainerProps) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const [state, setState] = useSavedState<RowState>(`module-${index}`, weekStateOf(index, currentPhaseIndex));
  const hasBecomeCurrent = state === 'disabled' && index === currentPhaseIndex;
  useEffect(() => {
    if (hasBecomeCurrent) {
      void setState('open');
    }
  }, [hasBecomeCurrent, setState]);

  const { modules_phases: phases, week_progress: progress, available_modules: available } = module;
  const title =
    index === 0 ? formatMessage({ id: 'articles.program.baseline' }) : formatMessage({ id: 'articles.program.week' }, { index });
  const shown = phases?.filter((phase) => !(hideTerminators && phase.module_terminator)) ?? [];
  const isOpen = state === 'open';
  const toggle = () => {
    void setState(isOpen ? 'closed' : 'open');
    if (state === 'closed') {
      void fireEvent({ name: 'open_week', params: { week_id: index, week_title: title } });
    }
  };
  return (
    <Accordion
      config="courseGroup"
      type="article"
      testID={`program_week_${index}`}
      title={title}
      subTitle={phases ? formatMessage({ id: 'articles.program.moduleCount' }, { count: available ?? 0 }) : ''}
      status={phases ? statusOf(progress) : CourseStatus.locked}
      isOpen={isOpen}
      showLine={phases !== undefined && state !== 'closed'}
      onToggle={toggle}
      style={[styles.week, { backgroundColor: isOpen ? colors.aquaHaze : colors.white }]}
    >
      {shown.length > 0 && (
        <View style={styles.phases}>
          {shown.map((phase, place) => (
            <PhaseContainer key={phase.id} phase={phase} state={state} isLast={place === shown.length - 1} />
          ))}
        </View>
      )}
    </Accordion>
  );
}

const styles = StyleSheet.create({ week: { paddingHorizontal: 16, paddingVertical: 8 }, phases: { paddingBottom: 8 } });
