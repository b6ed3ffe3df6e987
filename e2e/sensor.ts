import { type Page } from '@playwright/test';

export interface Sensor {
  /** Whose finger lies on it from now on. */
  touch(finger: 'the right one' | 'a strange one'): Promise<void>;
}

/** Gives the browser a fingerprint sensor, which it has as long as this page is open. */
export async function addSensor(page: Page): Promise<Sensor> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('WebAuthn.enable');
  const { authenticatorId } = await devtools.send('WebAuthn.addVirtualAuthenticator', {
    options: {
      protocol: 'ctap2',
      ctap2Version: 'ctap2_0', // a newer one stays locked after one strange finger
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
