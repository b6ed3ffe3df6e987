import { type PermissionAnswer } from './types';

const answers = { granted: 'granted', default: 'denied', denied: 'blocked' } as const;

/** A page that is no installed app has no notifications on an iPhone. */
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
 * Browsers refuse the question unless the user has just touched the page. So it is put with his next touch, which may never come, or at
 * once for what he `isTouched` says he has just pressed.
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
