import { launchArgument } from '@kelvo/platform/environment';
import { useEffect, useState } from 'react';

import { installUpdate } from './installUpdate';

const checking = { isChecking: true, isMandatoryUpdateInProgress: false };
const installing = { isChecking: false, isMandatoryUpdateInProgress: true };
const done = { isChecking: false, isMandatoryUpdateInProgress: false };

/** Holds the launch back until a waiting update is installed. Whatever goes wrong, the app starts with what it has. */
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
