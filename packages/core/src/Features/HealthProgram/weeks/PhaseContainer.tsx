import { fireEvent } from '@kelvo/analytics';

import { type ModulePhase } from '../../../Api';
import { ArticleTypes } from '../../../Articles';
import { OfflineWarning } from '../../../UI/overlays';
import { Accordion } from '../frame/Accordion';
import { ArticleCards } from '../frame/ArticleCards';
import { useSavedState } from '../frame/useSavedState';
import { useRefetchOnFocus } from '../hooks/useRefetchOnFocus';
import { type RowState, statusOf } from '../model/rowStates';
import { useOpenArticle } from './useOpenArticle';
import { usePhaseData } from './usePhaseData';

interface PhaseContainerProps {
  phase: ModulePhase;
  /** The state of the surrounding week's row. The row of an uncompleted phase starts in the same state. */
  state?: RowState;
  isLast: boolean;
}

/** The row of a phase, which is a part of a week with related articles. */
export function PhaseContainer({ phase: summary, state: weekState = 'closed', isLast }: PhaseContainerProps) {
  const { id } = summary;
  const [state, setState] = useSavedState<RowState>(`phase-${id}`, summary.module_progress === 1 ? 'closed' : weekState);
  const isOpen = state === 'open';
  const { phase, isLoading, retry, refetch } = usePhaseData(summary, isOpen);
  useRefetchOnFocus(refetch, isOpen);
  const openArticle = useOpenArticle();
  const toggle = () => {
    void setState(isOpen ? 'closed' : 'open');
    if (state === 'closed') {
      void fireEvent({ name: 'open_module', params: { module_id: id, module_title: phase.title } });
    }
  };
  return (
    <Accordion
      config="course"
      type={phase.articles.some(({ type }) => type === ArticleTypes.questionnaire) ? 'questionnaire' : 'article'}
      testID={`program_phase_${id}`}
      title={`${phase.module_title}: ${phase.title}`}
      subTitle={phase.subtitle}
      status={statusOf(phase.module_progress)}
      isOpen={isOpen}
      isLoading={isLoading}
      showLine={!isLast || isOpen}
      onToggle={toggle}
    >
      {retry ? <OfflineWarning onRetry={retry} /> : <ArticleCards articles={phase.articles} onPress={openArticle} />}
    </Accordion>
  );
}
