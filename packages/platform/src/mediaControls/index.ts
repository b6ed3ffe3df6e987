import { useEffect, useRef } from 'react';

export interface MediaControls {
  title: string;
  artist?: string;
  /** The address of a picture. */
  artwork?: string;
  isPlaying: boolean;
  onPlay: () => void;
  onPause: () => void;
  /** With it the system shows a bar to seek on. */
  onSeek?: (seconds: number) => void;
}

/** What plays can be steered from the lock screen, with the keys of headphones and keyboards. The one that asked last has the controls. */
export function useMediaControls(controls: MediaControls): void {
  const { title, artist, artwork, isPlaying, onSeek } = controls;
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
      ['play', () => latest.current.onPlay()],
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
  useEffect(() => {
    const { mediaSession } = globalThis.navigator ?? {};
    if (!mediaSession) {
      return undefined;
    }
    mediaSession.playbackState = isPlaying ? 'playing' : 'paused';
    return () => {
      mediaSession.playbackState = 'none';
    };
  }, [isPlaying]);
}
