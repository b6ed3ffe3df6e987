import { startTransition, useEffect, useRef } from 'react';

export interface MediaControls {
  title: string;
  artist?: string;
  /** The address of a picture. */
  artwork?: string;
  onPlay: () => void;
  onPause: () => void;
  /** When given, the system shows a seek bar. */
  onSeek?: (seconds: number) => void;
}

/**
 * Lets the user control playback from the lock screen and with the keys of headphones and keyboards. If several components use this hook,
 * the last one to set its title has the controls. `playbackState` is left to the browser on purpose: if it said "playing" after a phone
 * call has stopped the sound, Chromium would ignore the keys.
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
          // After a phone call has stopped the sound, the app still has the state "playing", and only a change from paused to playing
          // starts the sound again. React would merge both calls into one update that changes nothing. The transition makes `onPlay` a
          // second update.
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
