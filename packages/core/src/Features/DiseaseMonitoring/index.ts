export { useCheckForDMDeadline } from './hooks/useCheckForDMDeadline';
