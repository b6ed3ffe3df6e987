import { launchArgument } from '@kelvo/platform/environment';
import { updates } from '@kelvo/platform/updates';
import { useEffect, useState } from 'react';

const CHECK_TIMEOUT_MS = 5000;
const FETCH_TIMEOUT_MS = 15000;

const checking = { isChecking: true, isMandatoryUpdateInProgress: false };
const installing = { isChecking: false, isMandatoryUpdateInProgress: true };
const done = { isChecking: false, isMandatoryUpdateInProgress: false };

function within<T>(milliseconds: number, work: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => {
      reject(new Error('The update service took too long'));
    }, milliseconds);
    work.then(resolve, reject).finally(() => {
      clearTimeout(timer);
    });
  });
}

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
      if (launchArgument() || !updates.available) {
        return show(done);
      }
      try {
        const { isAvailable } = await within(CHECK_TIMEOUT_MS, updates.check());
        if (!isAvailable) {
          return show(done);
        }
        show(installing);
        await within(FETCH_TIMEOUT_MS, updates.fetch());
        await updates.reload();
      } catch {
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
