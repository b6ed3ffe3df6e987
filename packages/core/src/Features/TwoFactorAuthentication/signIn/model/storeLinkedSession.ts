import { getDeviceId, setDeviceKey, setHasUnnotedCode, setLoginToken } from '../../../../Api';
import { keepDeviceNumber } from './deviceKeys';
import { type SessionAnswer, storeSession, tokensIn } from './storeSession';

interface Linking {
  /** The public key that the server has now. */
  key: string;
  device?: number;
  /** The answer holds a new recovery code, which the user still has to note. */
  hasNewCode: boolean;
}

/**
 * Keeps an answer that signs the user in and makes this the account's device. The tokens are stored last: once they are used,
 * the server knows that its answer has arrived, and the step can't be repeated any more.
 */
export async function storeLinkedSession(answer: SessionAnswer, { key, device, hasNewCode }: Linking) {
  tokensIn(answer);
  await setLoginToken(null); // one of a sign-in that was broken off would have the next start link the device again
  if (hasNewCode || (device && String(device) !== getDeviceId())) {
    await setHasUnnotedCode(hasNewCode ? 'true' : null);
  }
  await setDeviceKey(key);
  if (device) {
    await keepDeviceNumber(device);
  }
  return storeSession(answer);
}
