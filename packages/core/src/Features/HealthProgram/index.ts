export { useProgramState } from './hooks/useProgramState';
export { useToolkitData } from './hooks/useToolkitData';
