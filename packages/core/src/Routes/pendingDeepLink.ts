import { plainStore } from '@kelvo/platform/keyValueStore';

export const PENDING_DEEP_LINK = '@pending_deep_link';

/** The link of a notification that was tapped before the sign-in. A newer one takes its place. */
export const storePendingDeepLink = (link: string): Promise<void> => plainStore.set(PENDING_DEEP_LINK, link).catch(() => undefined);

/** It is followed once. */
export async function getAndClearPendingDeepLink(): Promise<string | null> {
  try {
    const link = await plainStore.get(PENDING_DEEP_LINK);
    if (!link) {
      return null; // one that is stored meanwhile must stay
    }
    await plainStore.remove(PENDING_DEEP_LINK);
    return link;
  } catch {
    return null;
  }
}
