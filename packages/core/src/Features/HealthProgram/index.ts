export { useProgramState } from './hooks/useProgramState';
export { useQuestionnaireStatus } from './hooks/useQuestionnaireStatus';
export { useToolkitData } from './hooks/useToolkitData';
export { useQuestionnaireT0CompletedListener } from './programEvents';
