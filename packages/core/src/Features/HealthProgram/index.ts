export { useProgramData } from './hooks/useProgramData';
export { useProgramState } from './hooks/useProgramState';
export { useQuestionnaireStatus } from './hooks/useQuestionnaireStatus';
export { useToolkitData } from './hooks/useToolkitData';
export { useProgramModals } from './milestones/useProgramModals';
export { programBelongings } from './programBelongings';
export { useQuestionnaireT0CompletedListener } from './programEvents';
