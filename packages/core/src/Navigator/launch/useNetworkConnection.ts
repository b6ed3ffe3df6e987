/*
 * Tracks whether the device is online. A subscription held while the component is mounted and a
 * check on demand both write the same status, which stays 'initial' until one of them has
 * reported.
 */
import { network } from '@kelvo/platform/network';
import { useCallback, useEffect, useState } from 'react';

export type NetworkStatus = 'initial' | 'connected' | 'disconnected';

export function useNetworkConnection() {
  const [status, setStatus] = useState<NetworkStatus>('initial');
  useEffect(
    () =>
      network.onChange(({ isConnected }) => {
        setStatus(isConnected ? 'connected' : 'disconnected');
      }),
    [],
  );
  const checkConnection = useCallback(async (): Promise<true | undefined> => {
    const { isConnected } = await network.fetchRecent();
    setStatus(isConnected ? 'connected' : 'disconnected');
    // Offline resolves to undefined, not false.
    return isConnected || undefined;
  }, []);
  return { status, checkConnection };
}
