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
  /** Called after each reading that finds codes, so repeatedly while a code stays in view. */
  onCodes: (codes: ScannedCode[]) => void;
  /** Called when the camera can't be used, for instance because another program uses it, or it was unplugged or forbidden. */
  onError: (error: unknown) => void;
}

const isInForeground = () => appState.current() !== 'background';

/** Shows the live picture of the back camera and fills its parent. The camera is off while the app is in the background. */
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
