import { network } from '@kelvo/platform/network';
import { useEffect, useState } from 'react';

/** `isConnected` is `undefined` until the network state is known. */
export function useNetwork(): { isConnected: boolean | undefined } {
  const [isConnected, setIsConnected] = useState<boolean>();
  useEffect(
    () =>
      network.onChange((state) => {
        setIsConnected(Boolean(state.isConnected));
      }),
    [],
  );
  return { isConnected };
}
