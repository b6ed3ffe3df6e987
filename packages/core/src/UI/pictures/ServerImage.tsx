import { network } from '@kelvo/platform/network';
import { Image, type ImageProps } from 'expo-image';
import { useEffect, useState } from 'react';

const PAUSE_MS = 5000;

/** If a picture fails to load, retries it once: after a pause, and not before the device is online. */
export function ServerImage({ onError, ...props }: ImageProps) {
  const [attempt, setAttempt] = useState<'first' | 'failed' | 'second'>('first');
  useEffect(() => {
    if (attempt !== 'failed') {
      return undefined;
    }
    void network.fetch(); // checks the connection now, so that the result is known after the pause
    let stopListening = () => undefined as void;
    const timer = setTimeout(() => {
      stopListening = network.onChange(({ isConnected }) => {
        if (isConnected) {
          setAttempt('second');
        }
      });
    }, PAUSE_MS);
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [attempt]);
  return (
    <Image
      key={attempt === 'second' ? 'second' : 'first'}
      {...props}
      onError={(event) => {
        setAttempt((current) => (current === 'first' ? 'failed' : current));
        onError?.(event);
      }}
    />
  );
}
