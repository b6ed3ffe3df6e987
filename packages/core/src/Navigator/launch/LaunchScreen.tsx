import { fireEvent } from '@kelvo/analytics';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { launchArgument } from '@kelvo/platform/environment';
import { Storage } from '@kelvo/storage';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { useFormatMessage } from '../../Language';
import { LoadingScreen, useMandatoryUpdate } from '../../SecureStart';
import { LostConnectionOverlay } from './LostConnectionOverlay';
import { setUpDatabase } from './setUpDatabase';
import { useLaunchScreen } from './useLaunchScreen';
import { useNetworkConnection } from './useNetworkConnection';

async function openSecureStorage() {
  try {
    if (await Storage.initialize({ enableAutoMigration: true })) {
      void fireEvent({ name: 'secure_storage_v2_migration_success' });
    }
  } catch (error) {
    const message = error instanceof Error ? error.message : 'unknown';
    void fireEvent({ name: 'secure_storage_v2_migration_failure', params: { error: message } });
    SentryUtil.captureException(error, { extra: { step: 'secureStorage' } });
  }
}

/** Milliseconds until the next attempt. They grow to a minute, so that the phones don't overload a struggling server. */
const pauseAfter = (failures: number) => Math.min(5000 * 2 ** (failures - 1), 60_000);

/**
 * Loads the medication units in the background: usually those of the last start are still there. A new phone has none, and a dose without
 * a unit is meaningless, so this retries until it succeeds.
 */
function loadUnits(failures = 0): void {
  setUpDatabase().catch((error: unknown) => {
    if (failures === 0) {
      SentryUtil.captureException(error, { extra: { step: 'setUpDatabase' } }); // once, not every minute while offline
    }
    setTimeout(() => loadUnits(failures + 1), pauseAfter(failures + 1));
  });
}

/** The first screen: waits for updates and the network, then opens the screen that fits the user. */
export function LaunchScreen() {
  const formatMessage = useFormatMessage();
  const { isChecking, isMandatoryUpdateInProgress } = useMandatoryUpdate();
  const { status, checkConnection } = useNetworkConnection();
  const { checkUserState } = useLaunchScreen();
  /** The number of consecutive starts that failed although the network was available. */
  const [failures, setFailures] = useState(0);
  const isStarting = useRef(false);
  const isGateOpen = !isChecking && !isMandatoryUpdateInProgress;

  const start = useCallback(async () => {
    if (isStarting.current) {
      return;
    }
    isStarting.current = true;
    try {
      if (await checkConnection()) {
        await openSecureStorage();
        await checkUserState();
        setFailures(0);
        loadUnits();
      }
    } catch (error) {
      SentryUtil.captureException(error, { extra: { step: 'launch' } });
      setFailures((former) => former + 1);
    } finally {
      isStarting.current = false;
    }
  }, [checkConnection, checkUserState]);

  useEffect(() => {
    if (!launchArgument()) {
      void checkConnection();
    }
  }, [checkConnection]);

  const go = useEffectEvent(() => void start());
  useEffect(() => {
    if (isGateOpen && status !== 'disconnected') {
      // eslint-disable-next-line react/set-state-in-effect -- changes only after the network has answered
      go();
    }
  }, [isGateOpen, status]);
  useEffect(() => {
    const timer = failures > 0 ? setTimeout(() => go(), pauseAfter(failures)) : undefined;
    return () => clearTimeout(timer);
  }, [failures]);

  const retry = () => {
    setFailures(0); // hides the notice, so that the user sees the loading screen behind it
    void start();
  };
  const isOffline = status === 'disconnected' || failures > 0;
  return (
    <>
      <LoadingScreen
        message={
          isMandatoryUpdateInProgress
            ? formatMessage({ id: 'loadingScreen.installingCriticalUpdate', defaultMessage: 'Installing a critical update...' })
            : isChecking
              ? formatMessage({ id: 'loadingScreen.checkingForUpdates', defaultMessage: 'Checking for updates...' })
              : formatMessage({ id: 'loadingScreen.yourAppIsBeingConfigured', defaultMessage: 'Your app is being configured' })
        }
      />
      {isOffline && <LostConnectionOverlay onRefetch={retry} />}
    </>
  );
}
