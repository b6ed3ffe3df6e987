import { launchParameter } from '../environment/launchParameters';
import { listenerList } from '../listeners';

const ownScheme = 'kelvo:';
const safeSchemes = new Set(['http:', 'https:', 'mailto:', 'tel:', ownScheme]);
/** The `BroadcastChannel` that passes a link to the running app: a sign-in page returns to a separate window, which sends its URL here. */
const channelName = 'kelvo.links';

const listeners = listenerList<[url: string]>();

function parsed(url: string): URL | null {
  try {
    return new URL(url);
  } catch {
    return null;
  }
}

function deliver(url: string): boolean {
  listeners.tell(url);
  return listeners.count() > 0;
}

/** Whether a link that comes from outside the app may be opened. This depends on its scheme. */
export function isSafeLink(url: string): boolean {
  return safeSchemes.has(parsed(url)?.protocol ?? '');
}

/** Resolves to false when the link is refused. Links of the app's own scheme go to the app itself. */
export async function openLink(url: string): Promise<boolean> {
  const target = parsed(url);
  if (!target || !isSafeLink(url)) {
    return false;
  }
  if (target.protocol === ownScheme) {
    return deliver(url);
  }
  if (target.protocol === 'http:' || target.protocol === 'https:') {
    window.open(target.href, '_blank', 'noopener,noreferrer');
  } else {
    location.assign(target.href); // opens the mail or phone app; the page stays
  }
  return true;
}

/** The link that started the app. It is gone after a restart, unless the app has restarted for an update. */
export async function initialLink(): Promise<string | null> {
  return launchParameter('link') ?? null;
}

/** Calls `listener` for each link that arrives while the app runs. */
export function onLink(listener: (url: string) => void): () => void {
  const stopListening = listeners.add(listener);
  const channel = globalThis.window && globalThis.BroadcastChannel ? new BroadcastChannel(channelName) : undefined;
  channel?.addEventListener('message', ({ data }: MessageEvent<unknown>) => {
    if (typeof data === 'string') {
      listener(data);
    }
  });
  return () => {
    stopListening();
    channel?.close();
  };
}

export { openBeside, prepareBeside } from './pageBeside';
