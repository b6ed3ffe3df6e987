import { applicationId } from '../device';
import { openLink } from '../links';

const isApple = () => /iPhone|iPad|Macintosh/.test(globalThis.navigator?.userAgent ?? '');

/**
 * Asks the user to rate the app. A phone can do it inside the app and falls back to the store; a browser knows only the page of the
 * device's store. `appleAppId` is the app's number in Apple's, empty before it has one.
 */
export async function requestRating(appleAppId: string): Promise<boolean> {
  if (isApple() && appleAppId) {
    return openLink(`https://apps.apple.com/app/id${encodeURIComponent(appleAppId)}?action=write-review`);
  }
  return openLink(`https://play.google.com/store/apps/details?id=${applicationId()}`);
}

/** Puts the question inside the app, where a phone's store can. A browser has no store, so the attempt is over at once. */
export function askForRating(_appleAppId: string, onOver: () => void): void {
  onOver();
}
