import { InteractionManager } from 'react-native';

/** The task runs after this time at the latest, even if an animation never ends. */
const longestWaitMs = 1000;

/** Runs the task once animations are over and the app has time. */
export function runAfterInteractions(task: () => void): { cancel(): void } {
  const cancel = () => {
    waiting.cancel();
    clearTimeout(timer);
  };
  const run = () => {
    cancel();
    task();
  };
  const waiting = InteractionManager.runAfterInteractions(run);
  const timer = setTimeout(run, longestWaitMs);
  return { cancel };
}
