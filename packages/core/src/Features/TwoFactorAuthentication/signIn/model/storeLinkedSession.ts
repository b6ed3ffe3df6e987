import { getDeviceId, setDeviceKey, setHasUnnotedCode, setLoginToken } from '../../../../Api';
import { keepDeviceNumber } from './deviceKeys';
import { type SessionAnswer, storeSession, tokensIn } from './storeSession';

interface Linking {
  /** The public key that the server has now. */
  key: string;
  device?: number;
  /** True if the response contains a new recovery code, which the user still has to write down. */
  hasNewCode: boolean;
}

/**
 * Saves a response that signs the user in and links this device to their account. The tokens are saved last: once they are used, the server
 * knows that its response has arrived, and the step can't be repeated.
 */
export async function storeLinkedSession(answer: SessionAnswer, { key, device, hasNewCode }: Linking) {
  tokensIn(answer);
  await setLoginToken(null); // a leftover token from an interrupted sign-in would make the next start link the device again
  if (hasNewCode || (device && String(device) !== getDeviceId())) {
    await setHasUnnotedCode(hasNewCode ? 'true' : null);
  }
  await setDeviceKey(key);
  if (device) {
    await keepDeviceNumber(device);
  }
  return storeSession(answer);
}
