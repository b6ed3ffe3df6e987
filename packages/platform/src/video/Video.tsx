import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';

export interface VideoHandle {
  seek: (seconds: number) => void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  source: string;
  isPaused: boolean;
  onLoad?: () => void;
  /** Called repeatedly while the video plays. */
  onProgress?: (seconds: number) => void;
  /** Called when the video has reached the position of a seek. */
  onSeek?: (seconds: number) => void;
  onEnd?: () => void;
  onError?: (error: unknown) => void;
  /** Called when the browser refuses to play, because the user's last touch was too long ago. */
  onRefused?: () => void;
}

const isRefusal = (error: unknown) => error instanceof Error && error.name === 'NotAllowedError';

/** A video without controls. It fills its parent without being cropped. */
export function Video({ ref, source, isPaused, onLoad, onProgress, onSeek, onEnd, onError, onRefused }: VideoProps) {
  const element = useRef<HTMLVideoElement>(null);
  const latest = useRef({ onLoad, onRefused });
  useEffect(() => {
    latest.current = { onLoad, onRefused };
  });
  useEffect(() => {
    // Phones load only the beginning before the video is first played, so its metadata must be enough. It may have loaded before React
    // could add this listener.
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
    // Other rejections are ignored: a pause can cause one, too, and a broken source is reported by `onError`.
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
        // Browsers send one more event after a pause.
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
