import { AUDIO_IN_PROGRESS } from '@kelvo/app-config/constants';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { useMediaControls } from '@kelvo/platform/mediaControls';
import { useCallback, useEffect, useState } from 'react';

import { type ShownArticle } from '../reader/kinds';

const note = (isPlaying: boolean) => {
  const noted = isPlaying ? plainStore.set(AUDIO_IN_PROGRESS, 'true') : plainStore.remove(AUDIO_IN_PROGRESS);
  noted.catch(() => undefined);
};

/** Whether an exercise is playing. The controls on the lock screen and on headphones can change this, too. */
export function useAudioPlayer({ title, subtitle, image }: ShownArticle) {
  const [state, setState] = useState<'play' | 'pause'>('pause');
  const play = useCallback(() => {
    setState('play');
    note(true);
  }, []);
  const pause = useCallback(() => {
    setState('pause');
    note(false);
  }, []);
  useEffect(() => () => note(false), []);
  useMediaControls({
    title: title ?? '',
    artist: subtitle,
    artwork: image ?? undefined,
    onPlay: play,
    onPause: pause,
  });
  return { state, play, pause, togglePlay: state === 'play' ? pause : play };
}
