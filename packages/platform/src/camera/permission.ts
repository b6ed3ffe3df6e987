export type CameraPermission = 'granted' | 'denied' | 'restricted' | 'not-determined';

async function permission(): Promise<CameraPermission> {
  const { state } = await navigator.permissions.query({ name: 'camera' });
  return state === 'prompt' ? 'not-determined' : state;
}

export const camera = {
  /** Whether there is one at all. */
  async isAvailable(): Promise<boolean> {
    const devices = await navigator.mediaDevices.enumerateDevices();
    return devices.some(({ kind }) => kind === 'videoinput');
  },
  permission,
  /** Asks the user. One who closes the question without an answer may be asked again. */
  async requestPermission(): Promise<CameraPermission> {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true });
      stream.getTracks().forEach((track) => {
        track.stop();
      });
      return 'granted';
    } catch {
      return permission();
    }
  },
};
