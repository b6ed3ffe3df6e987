import { useEffect, useRef, useSyncExternalStore } from 'react';

import { appState } from '../appState';
import { type CodeKind } from './codeKinds';
import { watchForCodes } from './watchForCodes';

export interface ScannedCode {
  value?: string;
}

interface Props {
  codes: readonly CodeKind[];
  active: boolean;
  /** Called for each picture in which there are codes, so several times for one that stays in view. */
  onCodes: (codes: ScannedCode[]) => void;
  /** The camera is taken by another program, was unplugged or is forbidden. */
  onError: (error: unknown) => void;
}

const isInForeground = () => appState.current() !== 'background';

/** The live picture of the back camera, as large as the view around it. The camera is off while nobody can see it. */
export function CameraView({ codes, active, onCodes, onError }: Props) {
  const video = useRef<HTMLVideoElement>(null);
  const latest = useRef({ onCodes, onError });
  useEffect(() => {
    latest.current = { onCodes, onError };
  });
  const isOn = useSyncExternalStore(appState.onChange, isInForeground) && active;
  const kinds = codes.join();
  useEffect(() => {
    if (!isOn || !video.current) {
      return undefined;
    }
    const stop = new AbortController();
    watchForCodes(video.current, kinds.split(',') as CodeKind[], stop.signal, (found) => {
      latest.current.onCodes(found);
    }).catch((error: unknown) => {
      if (!stop.signal.aborted) {
        latest.current.onError(error);
      }
    });
    return () => {
      stop.abort();
    };
  }, [isOn, kinds]);
  return <video ref={video} muted playsInline aria-hidden style={{ width: '100%', height: '100%', objectFit: 'cover' }} />;
}
