import { updates } from '@kelvo/platform/updates';

const CHECK_TIMEOUT_MS = 5000;
const FETCH_TIMEOUT_MS = 15000;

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

/** Answers with false when there is no newer version. Else the app starts again with it. */
export async function installUpdate(onFound?: () => void): Promise<boolean> {
  if (!updates.available) {
    return false;
  }
  const { isAvailable } = await within(CHECK_TIMEOUT_MS, updates.check());
  if (isAvailable) {
    onFound?.();
    await within(FETCH_TIMEOUT_MS, updates.fetch());
    await updates.reload();
  }
  return isAvailable;
}
