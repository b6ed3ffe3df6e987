import { plainStore } from '@kelvo/platform/keyValueStore';
import { useEffect, useState } from 'react';

import { getVideoCaptions, type VideoCaption } from '../../Api';

const CAPTIONS_ON = 'captions_on';

export const cueAt = (cues: readonly VideoCaption[], seconds: number): string =>
  cues.find(({ startTime, endTime }) => startTime <= seconds && seconds <= endTime)?.text ?? '';

/** The captions of a film. Whether they are shown is one choice for all films. */
export function useCaptions(captionUrl?: string | null) {
  const [cues, setCues] = useState<readonly VideoCaption[]>([]);
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    let isCurrent = true;
    const use = (found: readonly VideoCaption[]) => {
      if (isCurrent) {
        setCues(found);
      }
    };
    if (captionUrl) {
      getVideoCaptions(captionUrl).then(
        ({ data }) => {
          use(Array.isArray(data) ? data : []);
        },
        () => undefined, // the film is worth seeing without them
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [captionUrl]);
  useEffect(() => {
    plainStore.get(CAPTIONS_ON).then(
      (choice) => {
        setOn(choice === 'true');
      },
      () => undefined,
    );
  }, []);
  const toggle = () => {
    plainStore.set(CAPTIONS_ON, String(!isOn)).catch(() => undefined); // it holds at least for this film
    setOn(!isOn);
  };
  return { cues, isOn, toggle };
}
