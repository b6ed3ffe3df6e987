import { runAfterInteractions } from '@kelvo/platform/interactions';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { useEffect, useState } from 'react';

import { SelectedMusic } from './backgroundMusic';

const keys = { voice: 'audioVolume', music: 'musicVolume', track: 'backgroundMusic' };
const USUAL_VOLUME = 0.4;

const read = (key: string) => plainStore.get(key).catch(() => null);
/** A choice that can't be kept holds for this exercise. */
const write = (key: string, value: number) => plainStore.set(key, String(value)).catch(() => undefined);

/** Volumes and music are the same for all exercises. */
export function useAudioSettings() {
  const [volumes, setVolumes] = useState({ voice: USUAL_VOLUME, music: USUAL_VOLUME });
  const [selectedMusic, setSelectedMusic] = useState<SelectedMusic>();
  useEffect(() => {
    let isCurrent = true;
    const load = async () => {
      const [voice, music, track] = await Promise.all([read(keys.voice), read(keys.music), read(keys.track)]);
      if (isCurrent) {
        setVolumes({ voice: Number(voice ?? USUAL_VOLUME), music: Number(music ?? USUAL_VOLUME) });
        setSelectedMusic(Number(track ?? SelectedMusic.SERENE_LIFE));
      }
    };
    const waiting = runAfterInteractions(() => void load());
    return () => {
      isCurrent = false;
      waiting.cancel();
    };
  }, []);
  const writeVolumes = (voice: number, music: number) => {
    setVolumes({ voice, music });
    void write(keys.voice, voice).then(() => write(keys.music, music));
  };
  const pickMusic = (music: SelectedMusic) => {
    setSelectedMusic(music);
    void write(keys.track, music);
  };
  return { volumes, writeVolumes, selectedMusic, pickMusic };
}
