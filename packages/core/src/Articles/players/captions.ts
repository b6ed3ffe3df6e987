import { plainStore } from '@kelvo/platform/keyValueStore';
import { useEffect, useState } from 'react';

import { getVideoCaptions, type VideoCaption } from '../../Api';

const CAPTIONS_ON = 'captions_on';

export const cueAt = (cues: readonly VideoCaption[], seconds: number): string =>
  cues.find(({ startTime, endTime }) => startTime <= seconds && seconds <= endTime)?.text ?? '';

/** The captions of a video. Whether captions are shown is one setting for all videos. */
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
        () => undefined, // the video is played without captions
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
    plainStore.set(CAPTIONS_ON, String(!isOn)).catch(() => undefined); // the choice still applies to this video
    setOn(!isOn);
  };
  return { cues, isOn, toggle };
}
