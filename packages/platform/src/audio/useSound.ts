import { type AudioPlayer, type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { useCallback, useEffect, useRef } from 'react';

import { type Volume, volumeOf } from './volumeOf';

export interface Sound {
  /** A URL or one of the app's bundled files. When omitted, nothing plays. */
  source?: string | number;
  isPlaying: boolean;
  /** 0 to 1 */
  volume: number;
  /** For background music: it starts again whenever it ends. */
  isLooping?: boolean;
  onLoad?: () => void;
  onProgress?: (seconds: number) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
}

/** Playback continues in the background, when the phone is set to silent, and together with the sounds of other apps. */
const mode = { playsInSilentMode: true, shouldPlayInBackground: true, interruptionMode: 'mixWithOthers' } as const;

/** Plays a recording while the calling component is mounted. Several recordings can play at the same time. */
export function useSound(sound: Sound): { seekTo: (seconds: number) => void } {
  const { source, isPlaying, volume, isLooping = false } = sound;
  const player = useRef<AudioPlayer>(null);
  const loudness = useRef<Volume>(null);
  const latest = useRef(sound);
  useEffect(() => {
    latest.current = sound;
  });
  useEffect(() => {
    if (!source) {
      return undefined;
    }
    const made = createAudioPlayer(typeof source === 'string' ? { uri: source } : source, { updateInterval: 500 });
    player.current = made;
    made.loop = isLooping;
    const ownVolume = volumeOf(made, isLooping);
    loudness.current = ownVolume;
    ownVolume.set(latest.current.volume);
    void setAudioModeAsync(mode);
    // Polls, because phones load only the beginning before the user's first touch and send no event for that.
    const waiting = setInterval(() => {
      if (made.isLoaded || made.duration > 0) {
        clearInterval(waiting);
        latest.current.onLoad?.();
      }
    }, 100);
    let hasEnded = false;
    made.addListener('playbackStatusUpdate', (status: AudioStatus) => {
      const { onProgress, onEnd, onError } = latest.current;
      if (status.error) {
        onError?.(new Error(String(status.error)));
        return;
      }
      onProgress?.(status.currentTime);
      if (status.didJustFinish && !hasEnded) {
        onEnd?.();
      }
      hasEnded = status.didJustFinish;
    });
    if (latest.current.isPlaying) {
      made.play();
      ownVolume.set(latest.current.volume);
    }
    return () => {
      clearInterval(waiting);
      player.current = null;
      loudness.current = null;
      ownVolume.end();
      made.remove();
    };
  }, [source, isLooping]);
  useEffect(() => {
    loudness.current?.set(volume);
  }, [volume]);
  useEffect(() => {
    if (isPlaying) {
      player.current?.play();
      loudness.current?.set(latest.current.volume);
    } else {
      player.current?.pause();
    }
  }, [isPlaying]);
  const seekTo = useCallback((seconds: number) => {
    void player.current?.seekTo(seconds);
  }, []);
  return { seekTo };
}
