import { appState } from '@kelvo/platform/appState';
import { camera, type CameraPermission } from '@kelvo/platform/camera';
import { useEffect, useState } from 'react';

/** "undecided": the user closed the permission prompt without an answer and may be asked again. */
export type CameraAccess = 'checking' | 'ready' | 'denied' | 'undecided' | 'missing';

async function accessAfter(question: () => Promise<CameraPermission>): Promise<CameraAccess> {
  const permission = await question().catch((): CameraPermission => 'denied');
  const isThere = await camera.isAvailable().catch(() => false);
  if (permission === 'denied' || permission === 'restricted') {
    return 'denied';
  }
  if (!isThere) {
    return 'missing';
  }
  return permission === 'granted' ? 'ready' : 'undecided';
}

const askIfOpen = async () => {
  const permission = await camera.permission();
  return permission === 'not-determined' ? camera.requestPermission() : permission;
};

export function useCameraAccess() {
  const [access, setAccess] = useState<CameraAccess>('checking');
  useEffect(() => {
    void accessAfter(askIfOpen).then(setAccess);
  }, []);
  const isDenied = access === 'denied';
  useEffect(
    () =>
      // Checks again when the user returns to the app: they may have changed the permission in the settings.
      isDenied ? appState.onChange(() => void accessAfter(camera.permission).then(setAccess)) : undefined,
    [isDenied],
  );
  return {
    access,
    askAgain: () => {
      setAccess('checking');
      void accessAfter(camera.requestPermission).then(setAccess);
    },
    cameraFailed: () => {
      setAccess('missing');
    },
  };
}
