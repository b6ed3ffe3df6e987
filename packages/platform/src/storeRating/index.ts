import { openLink } from '../links';

export interface RatingOptions {
  /** The app's id in Apple's store; empty where there is none. */
  appleAppId: string;
  googlePackageName: string;
}

const isApple = () => /iPhone|iPad|Macintosh/.test(globalThis.navigator?.userAgent ?? '');

/**
 * Asks the user to rate the app. A phone can do it inside the app and falls back to the store; a browser knows only the page of the
 * device's store. Resolves to false where there is none to open.
 */
export async function requestRating({ appleAppId, googlePackageName }: RatingOptions): Promise<boolean> {
  if (isApple() && appleAppId) {
    return openLink(`https://apps.apple.com/app/id${encodeURIComponent(appleAppId)}?action=write-review`);
  }
  return openLink(`https://play.google.com/store/apps/details?id=${encodeURIComponent(googlePackageName)}`);
}

/** Puts the question inside the app, where a phone's store can. A browser has no store, so the attempt is over at once. */
export function askForRating(_options: RatingOptions, onOver: () => void): void {
  onOver();
}
