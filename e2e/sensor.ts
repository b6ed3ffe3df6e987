import { type Page } from '@playwright/test';

export interface Sensor {
  /** Sets whether the sensor accepts the finger from now on. */
  touch(finger: 'the right one' | 'a strange one'): Promise<void>;
}

/** Adds a virtual fingerprint sensor to the browser. It works as long as this page is open. */
export async function addFingerprintSensor(page: Page): Promise<Sensor> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('WebAuthn.enable');
  const { authenticatorId } = await devtools.send('WebAuthn.addVirtualAuthenticator', {
    options: {
      protocol: 'ctap2',
      ctap2Version: 'ctap2_0', // newer versions stay locked after one wrong finger
      transport: 'internal',
      hasUserVerification: true,
      isUserVerified: true,
      automaticPresenceSimulation: true,
    },
  });
  return {
    async touch(finger) {
      await devtools.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified: finger === 'the right one' });
    },
  };
}
