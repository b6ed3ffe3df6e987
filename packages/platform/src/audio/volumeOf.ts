import { type AudioPlayer } from 'expo-audio';

import { appState } from '../appState';

export interface Volume {
  /** While it plays, in the moment of a touch. */
  set: (volume: number) => void;
  end: () => void;
}

/**
 * An iPhone leaves the volume of players to its keys, so music would be as loud as the voice that it accompanies. There it goes
 * through a gain as soon as it plays. Not so the voice: what goes through a gain falls silent when the phone is locked, and always
 * where it comes from another server.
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
      resume(); // a locked phone has interrupted it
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
