import { launchArgument } from '@kelvo/platform/environment';
import { useEffect, useState } from 'react';

import { installUpdate } from './installUpdate';

const checking = { isChecking: true, isMandatoryUpdateInProgress: false };
const installing = { isChecking: false, isMandatoryUpdateInProgress: true };
const done = { isChecking: false, isMandatoryUpdateInProgress: false };

/** Delays the launch until an available update is installed. If anything fails, the app starts with its present version. */
export function useMandatoryUpdate() {
  const [state, setState] = useState(checking);
  useEffect(() => {
    let isShown = true;
    const show = (next: typeof state) => {
      if (isShown) {
        setState(next);
      }
    };
    async function update() {
      const isStartingAgain = !launchArgument() && (await installUpdate(() => show(installing)).catch(() => false));
      if (!isStartingAgain) {
        show(done);
      }
    }
    void update();
    return () => {
      isShown = false;
    };
  }, []);
  return state;
}
