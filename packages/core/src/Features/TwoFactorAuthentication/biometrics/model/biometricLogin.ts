import { getConfig } from '@kelvo/app-config';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { biometrics } from '@kelvo/platform/biometrics';

import {
  setBiometricsEnabled,
  setDeviceKey,
  setLoginToken,
  startBiometricsLogin,
  startBiometricsLoginChallenge,
  submitBiometricsPublicKey,
} from '../../../../Api';
import { storeSession } from '../../signIn/model/storeSession';
import { classifyBiometricsAuthError } from './biometricsError';

async function createKey(promptMessage: string, accountName: string): Promise<string> {
  const keys = await biometrics
    .createKeys({ promptMessage, accountName, appName: getConfig('displayName', '') })
    .catch((error: unknown) => {
      if (classifyBiometricsAuthError(error) === 'canceled') {
        throw error;
      }
      SentryUtil.captureException(error);
      throw new Error('Error creating Biometric key', { cause: error });
    });
  if (!keys.publicKey) {
    throw new Error('Failed to create key pair');
  }
  return keys.publicKey;
}

/** Creates a key that is protected by biometrics, and registers it with the server. `accountName` appears in the device's list of keys. */
export async function enableBiometrics(promptMessage: string, accountName: string): Promise<void> {
  const biometricKey = await createKey(promptMessage, accountName);
  try {
    const { status, data } = await submitBiometricsPublicKey({ biometricKey });
    if (status !== 200) {
      throw new Error('Failed to submit public key');
    }
    await Promise.all([setBiometricsEnabled('enabled'), data.key && setDeviceKey(data.key)]);
  } catch (error) {
    await biometrics.deleteKeys(); // the server doesn't know the new key
    throw error;
  }
}

/** The second step of the biometric sign-in. The device must have been verified before: its login token is needed here. */
export async function loginWithBiometrics(promptMessage: string): Promise<void> {
  const { data } = await startBiometricsLoginChallenge();
  await setLoginToken(data.loginToken);
  const signature = await biometrics.createSignature({ promptMessage, payload: data.challenge });
  await storeSession(await startBiometricsLogin({ signature }));
  await setLoginToken(null);
}

/** Disables biometrics on this device only, without a request to the server. */
export async function forgetBiometrics(): Promise<void> {
  await Promise.all([setBiometricsEnabled('disabled'), biometrics.deleteKeys()]);
}
