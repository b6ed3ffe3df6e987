import { launchParameter } from '../environment/launchParameters';
import { listenerList } from '../listeners';

const ownScheme = 'kelvo:';
const safeSchemes = new Set(['http:', 'https:', 'mailto:', 'tel:', ownScheme]);
/** The window that a sign-in page returns to hands its address over here. */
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

/** Whether a link from outside may be opened at all. */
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

/** The link that started the app. A restart does not bring it back. */
export async function initialLink(): Promise<string | null> {
  return launchParameter('link') ?? null;
}

/** Links that reach the running app. */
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
