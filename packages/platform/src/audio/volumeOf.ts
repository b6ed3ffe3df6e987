import { type AudioPlayer } from 'expo-audio';

import { appState } from '../appState';

export interface Volume {
  /** Call it at least once during a touch while the sound plays: otherwise an iPhone doesn't change the volume of music. */
  set: (volume: number) => void;
  end: () => void;
}

/**
 * Sets the volume of a player. An iPhone ignores `player.volume`: only its volume keys count, so music would be as loud as the voice that
 * it accompanies. There, music is routed through a gain node as soon as it plays. The voice isn't: a gain node falls silent when the phone
 * is locked, and it always mutes sound from another server.
 */
export function volumeOf(player: AudioPlayer, isMusic: boolean): Volume {
  let context: AudioContext | undefined;
  let gain: GainNode | undefined;
  const connect = () => {
    context = new AudioContext();
    gain = context.createGain();
    const media = Reflect.get(player, 'media') as HTMLMediaElement;
    context.createMediaElementSource(media).connect(gain).connect(context.destination);
  };
  const resume = () => void context?.resume();
  const stopWatching = appState.onChange((state) => {
    if (state === 'active') {
      resume(); // locking the phone has suspended it
    }
  });
  return {
    set(volume) {
      player.volume = volume;
      if (isMusic && !gain && !player.paused && player.volume !== volume) {
        connect();
      }
      if (gain) {
        gain.gain.value = volume;
        resume();
      }
    },
    end() {
      stopWatching();
      void context?.close();
    },
  };
}
