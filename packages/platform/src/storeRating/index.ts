import { applicationId } from '../device';
import { openLink } from '../links';

const isApple = () => /iPhone|iPad|Macintosh/.test(globalThis.navigator?.userAgent ?? '');

/**
 * Opens the app's page in the device's store, where the user can rate the app. `appleAppId` is the app's number in Apple's store, and empty
 * until the app has one.
 */
export async function requestRating(appleAppId: string): Promise<boolean> {
  if (isApple() && appleAppId) {
    return openLink(`https://apps.apple.com/app/id${encodeURIComponent(appleAppId)}?action=write-review`);
  }
  return openLink(`https://play.google.com/store/apps/details?id=${applicationId()}`);
}

/** Asks for a rating inside the app, where the system offers that. A browser doesn't, so this only calls `onOver`. */
export function askForRating(_appleAppId: string, onOver: () => void): void {
  onOver();
}
