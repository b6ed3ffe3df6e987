import { browserStore } from '../browserStore';
import { randomBytes, toBase64, toBase64Url, utf8Bytes } from '../cryptography';

/** The ids that the browser needs to find its key again. The key itself never leaves the device. */
const ids = browserStore<Uint8Array<ArrayBuffer>>('kelvo.biometrics');
const KEY = 'key';
/** The entry with the user id. All keys of this installation share it, so that a new key replaces the old one in the device's list. */
const OWNER = 'owner';

/** The numbers by which browsers know the signature algorithms that the server accepts: ES256 and RS256. */
const algorithms = [-7, -257];

export type SensorKind = 'touch' | 'face' | 'generic';

export interface Sensor {
  available: boolean;
  kind?: SensorKind;
}

interface Prompt {
  /** Ignored, because browsers show their own text. */
  promptMessage: string;
}

/** The error message when the user cancels, takes too long, or the device has lost the key: browsers don't tell which. */
export const USER_CANCELLATION = 'User cancellation';

const isRefusal = (error: unknown) => error instanceof DOMException && error.name === 'NotAllowedError';

async function asked<T extends AuthenticatorResponse>(dialog: Promise<Credential | null>): Promise<{ id: ArrayBuffer; response: T }> {
  try {
    const { rawId, response } = (await dialog) as PublicKeyCredential;
    return { id: rawId, response: response as T };
  } catch (cause) {
    throw isRefusal(cause) ? new Error(USER_CANCELLATION, { cause }) : cause;
  }
}

/** Browsers bind these keys to a host name, so they don't work on a bare IP address. */
const hasName = () => !/^[\d.]+$|^\[/.test(location.hostname);

/** A key that only the user's finger, face or PIN unlocks. */
export const biometrics = {
  async isSensorAvailable(): Promise<Sensor> {
    const available =
      'PublicKeyCredential' in globalThis && hasName() && (await PublicKeyCredential.isUserVerifyingPlatformAuthenticatorAvailable());
    return available ? { available, kind: 'generic' } : { available };
  },

  async keysExist(): Promise<boolean> {
    return (await ids.get(KEY)) !== undefined;
  },

  /**
   * Asks the user, then creates the key. Resolves with its public key: SPKI in base64, omitted when the browser can't export it. The device
   * shows `appName` and `accountName` in its list of keys.
   */
  async createKeys({ appName, accountName }: Prompt & { appName: string; accountName: string }): Promise<{ publicKey?: string }> {
    const owner = await ids.setOnce(OWNER, randomBytes(16));
    const { id, response } = await asked<AuthenticatorAttestationResponse>(
      navigator.credentials.create({
        publicKey: {
          challenge: randomBytes(32), // never checked, because we request no attestation
          rp: { name: appName },
          user: { id: owner, name: accountName, displayName: accountName },
          pubKeyCredParams: algorithms.map((alg) => ({ type: 'public-key', alg })),
          authenticatorSelection: { authenticatorAttachment: 'platform', userVerification: 'required', residentKey: 'discouraged' },
        },
      }),
    );
    const publicKey = response.getPublicKey();
    if (!publicKey) {
      return {};
    }
    await ids.set(KEY, new Uint8Array(id));
    return { publicKey: toBase64(new Uint8Array(publicKey)) };
  },

  /**
   * Asks the user, then signs. The signature covers more than the payload, so the result also contains what the server needs to check it:
   * the authenticator data, the client data and the signature, each in base64url, separated by dots.
   */
  async createSignature({ payload }: Prompt & { payload: string }): Promise<string> {
    const id = await ids.get(KEY);
    if (!id) {
      throw new Error('Key not found: there is no biometric key on this device');
    }
    const { response } = await asked<AuthenticatorAssertionResponse>(
      navigator.credentials.get({
        publicKey: {
          challenge: utf8Bytes(payload),
          allowCredentials: [{ type: 'public-key', id, transports: ['internal'] }],
          userVerification: 'required',
        },
      }),
    );
    return [response.authenticatorData, response.clientDataJSON, response.signature]
      .map((part) => toBase64Url(new Uint8Array(part)))
      .join('.');
  },

  /** Forgets the key. The device may still show it in its list. */
  deleteKeys: (): Promise<void> => ids.remove(KEY),
};
