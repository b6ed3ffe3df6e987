import { runAfterInteractions } from '@kelvo/platform/interactions';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { useEffect, useState } from 'react';

import { SelectedMusic } from './backgroundMusic';

const keys = { voice: 'audioVolume', music: 'musicVolume', track: 'backgroundMusic' };
const USUAL_VOLUME = 0.4;

const read = (key: string) => plainStore.get(key).catch(() => null);
/** Ignores errors: a setting that can't be stored still applies to the current exercise. */
const write = (key: string, value: number) => plainStore.set(key, String(value)).catch(() => undefined);

interface Settings {
  voice: number;
  music: number;
  track?: SelectedMusic;
}

/** The volumes and the background music, which are the same for all exercises. */
export function useAudioSettings() {
  const [stored, setStored] = useState<Settings>({ voice: USUAL_VOLUME, music: USUAL_VOLUME });
  /** What the user has changed. It takes precedence over `stored`, which may be loaded later than the first change. */
  const [chosen, choose] = useState<Partial<Settings>>({});
  useEffect(() => {
    let isCurrent = true;
    const load = async () => {
      const [voice, music, track] = await Promise.all([read(keys.voice), read(keys.music), read(keys.track)]);
      if (isCurrent) {
        setStored({
          voice: Number(voice ?? USUAL_VOLUME),
          music: Number(music ?? USUAL_VOLUME),
          track: Number(track ?? SelectedMusic.SERENE_LIFE),
        });
      }
    };
    const waiting = runAfterInteractions(() => void load());
    return () => {
      isCurrent = false;
      waiting.cancel();
    };
  }, []);
  const writeVolumes = (voice: number, music: number) => {
    choose((now) => ({ ...now, voice, music }));
    void write(keys.voice, voice).then(() => write(keys.music, music));
  };
  const pickMusic = (track: SelectedMusic) => {
    choose((now) => ({ ...now, track }));
    void write(keys.track, track);
  };
  const { track: selectedMusic, ...volumes } = { ...stored, ...chosen };
  return { volumes, writeVolumes, selectedMusic, pickMusic };
}
