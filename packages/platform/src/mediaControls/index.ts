import { startTransition, useEffect, useRef } from 'react';

export interface MediaControls {
  title: string;
  artist?: string;
  /** The address of a picture. */
  artwork?: string;
  onPlay: () => void;
  onPause: () => void;
  /** With it the system shows a bar to seek on. */
  onSeek?: (seconds: number) => void;
}

/**
 * What plays can be steered from the lock screen, with the keys of headphones and keyboards. The one that asked last has the controls.
 * Whether it plays is left to the browser to see: a `playbackState` that says so when a call has stopped it makes Chromium ignore the keys.
 */
export function useMediaControls(controls: MediaControls): void {
  const { title, artist, artwork, onSeek } = controls;
  const latest = useRef(controls);
  useEffect(() => {
    latest.current = controls;
  });
  const canSeek = Boolean(onSeek);
  useEffect(() => {
    const { mediaSession } = globalThis.navigator ?? {};
    if (!mediaSession) {
      return undefined;
    }
    mediaSession.metadata = new MediaMetadata({ title, artist, artwork: artwork ? [{ src: artwork }] : [] });
    const handlers: [MediaSessionAction, MediaSessionActionHandler][] = [
      [
        'play',
        () => {
          // What a call has stopped still counts as playing in the app, and only a change from paused starts it again. React would
          // put both into one update, in which nothing changes; the transition comes after it.
          latest.current.onPause();
          startTransition(() => latest.current.onPlay());
        },
      ],
      ['pause', () => latest.current.onPause()],
      ...(canSeek
        ? [['seekto', ({ seekTime = 0 }) => latest.current.onSeek?.(seekTime)] satisfies [MediaSessionAction, MediaSessionActionHandler]]
        : []),
    ];
    for (const [action, handler] of handlers) {
      mediaSession.setActionHandler(action, handler);
    }
    return () => {
      for (const [action] of handlers) {
        mediaSession.setActionHandler(action, null);
      }
      mediaSession.metadata = null;
    };
  }, [title, artist, artwork, canSeek]);
}
