import { within } from '@kelvo/platform/clock';
import { updates } from '@kelvo/platform/updates';

const CHECK_TIMEOUT_MS = 5000;
const FETCH_TIMEOUT_MS = 15000;

/** Returns false when there is no newer version. Otherwise installs it and restarts the app. */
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
