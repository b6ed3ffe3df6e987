export type CameraPermission = 'granted' | 'denied' | 'restricted' | 'not-determined';

async function permission(): Promise<CameraPermission> {
  const { state } = await navigator.permissions.query({ name: 'camera' });
  return state === 'prompt' ? 'not-determined' : state;
}

export const camera = {
  /** Whether the device has a camera. */
  async isAvailable(): Promise<boolean> {
    const devices = await navigator.mediaDevices.enumerateDevices();
    return devices.some(({ kind }) => kind === 'videoinput');
  },
  permission,
  /** Asks the user for permission. A user who closes the question without an answer can be asked again. */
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
