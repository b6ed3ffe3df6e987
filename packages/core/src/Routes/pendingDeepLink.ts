import { plainStore } from '@kelvo/platform/keyValueStore';

export const PENDING_DEEP_LINK = '@pending_deep_link';

/** Stores the link of a notification that was tapped before the sign-in. A newer link replaces an older one. */
export const storePendingDeepLink = (link: string): Promise<void> => plainStore.set(PENDING_DEEP_LINK, link).catch(() => undefined);

/** Returns the stored link and removes it, so that it is opened only once. */
export async function getAndClearPendingDeepLink(): Promise<string | null> {
  try {
    const link = await plainStore.get(PENDING_DEEP_LINK);
    if (!link) {
      return null; // without `remove`: it could delete a link that was stored in the meantime
    }
    await plainStore.remove(PENDING_DEEP_LINK);
    return link;
  } catch {
    return null;
  }
}
