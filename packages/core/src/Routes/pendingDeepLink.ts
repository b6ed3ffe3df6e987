import { plainStore } from '@kelvo/platform/keyValueStore';

const KEY = '@pending_deep_link';

/** The link of a notification that was tapped while nobody was signed in. It is followed once. */
export async function getAndClearPendingDeepLink(): Promise<string | null> {
  try {
    const link = await plainStore.get(KEY);
    await plainStore.remove(KEY);
    return link;
  } catch {
    return null;
  }
}
