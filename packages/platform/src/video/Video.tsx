import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';

export interface VideoHandle {
  seek: (seconds: number) => void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  source: string;
  isPaused: boolean;
  onLoad?: () => void;
  /** While it plays. */
  onProgress?: (seconds: number) => void;
  /** A seek has arrived. */
  onSeek?: (seconds: number) => void;
  onEnd?: () => void;
  onError?: (error: unknown) => void;
  /** The browser plays only after a touch, and that was too long ago. */
  onRefused?: () => void;
}

const isRefusal = (error: unknown) => error instanceof Error && error.name === 'NotAllowedError';

/** A film without controls, as large as the view around it. Nothing of it is cut off. */
export function Video({ ref, source, isPaused, onLoad, onProgress, onSeek, onEnd, onError, onRefused }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  const latest = useRef({ onLoad, onRefused });
  useEffect(() => {
    latest.current = { onLoad, onRefused };
  });
  useEffect(() => {
    // Phones load only the beginning before the first play. It may have come before React listens.
    const video = element.current;
    const tell = () => latest.current.onLoad?.();
    if (video && video.readyState > 0) {
      tell();
      return undefined;
    }
    video?.addEventListener('loadedmetadata', tell);
    return () => {
      video?.removeEventListener('loadedmetadata', tell);
    };
  }, []);
  useImperativeHandle(ref, () => ({
    seek: (seconds) => {
      if (element.current) {
        element.current.currentTime = seconds;
      }
    },
  }));
  useEffect(() => {
    if (isPaused) {
      element.current?.pause();
      return;
    }
    // It also rejects when a pause comes first; a source that fails is told as an error.
    element.current?.play().catch((error: unknown) => {
      if (isRefusal(error)) {
        latest.current.onRefused?.();
      }
    });
  }, [isPaused]);
  return (
    // oxlint-disable-next-line jsx-a11y/media-has-caption -- the app draws them itself: a track can't carry the session
    <video
      ref={element}
      src={source}
      playsInline
      preload="auto"
      onTimeUpdate={({ currentTarget: { currentTime, paused } }) => {
        // Browsers report once more after a pause.
        if (!paused) {
          onProgress?.(currentTime);
        }
      }}
      onSeeked={({ currentTarget }) => onSeek?.(currentTarget.currentTime)}
      onEnded={onEnd}
      onError={({ currentTarget }) => onError?.(currentTarget.error)}
      style={{ width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}
