import { type PermissionAnswer } from './types';

const answers = { granted: 'granted', default: 'denied', denied: 'blocked' } as const;

/** 'unavailable' on an iPhone unless the app is installed: a page in the browser can't show notifications there. */
export const permission = (): PermissionAnswer => (globalThis.Notification ? answers[Notification.permission] : 'unavailable');

let asking: Promise<PermissionAnswer> | undefined;

function nextTouch(): Promise<void> {
  return new Promise((resolve) => {
    const touched = () => {
      removeEventListener('click', touched, true);
      removeEventListener('keydown', touched, true);
      resolve();
    };
    addEventListener('click', touched, true);
    addEventListener('keydown', touched, true);
  });
}

async function ask(isTouched: boolean): Promise<PermissionAnswer> {
  if (!isTouched) {
    await nextTouch();
  }
  await Notification.requestPermission();
  return permission();
}

/**
 * Browsers ask for permission only right after a touch. So this waits for the next touch, which may never come. `isTouched` says that the
 * user has just touched something: the browser then asks at once.
 */
export function requestPermission({ isTouched = false } = {}): Promise<PermissionAnswer> {
  if (permission() !== 'denied') {
    return Promise.resolve(permission());
  }
  asking ??= ask(isTouched).finally(() => {
    asking = undefined;
  });
  return asking;
}
