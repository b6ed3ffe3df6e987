import { plainStore } from '@kelvo/platform/keyValueStore';

const KEY = '@pending_deep_link';

/** The link of a notification that was tapped before the sign-in. A newer one takes its place. */
export const storePendingDeepLink = (link: string): Promise<void> => plainStore.set(KEY, link).catch(() => undefined);

/** It is followed once. */
export async function getAndClearPendingDeepLink(): Promise<string | null> {
  try {
    const link = await plainStore.get(KEY);
    if (!link) {
      return null; // one that is stored meanwhile must stay
    }
    await plainStore.remove(KEY);
    return link;
  } catch {
    return null;
  }
}
