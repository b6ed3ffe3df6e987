export { APIContext } from './APIContext';
export { useGoalsAnswer } from './useGoalsAnswer';
