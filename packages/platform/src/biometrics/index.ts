import { browserStore } from '../browserStore';
import { randomBytes, toBase64, toBase64Url, utf8Bytes } from '../cryptography';

/** What the browser needs to find its key again. The key itself stays with the device. */
const ids = browserStore<Uint8Array<ArrayBuffer>>('kelvo.biometrics');
const KEY = 'key';
/** The same for every key of this installation, so that a new one takes the place of the old in the device's list. */
const OWNER = 'owner';

/** How browsers call the kinds of signature that the server checks: ES256 and RS256. */
const algorithms = [-7, -257];

export type SensorKind = 'touch' | 'face' | 'generic';

export interface Sensor {
  available: boolean;
  kind?: SensorKind;
}

interface Prompt {
  /** Phones show it; browsers have words of their own. */
  promptMessage: string;
}

/** The user said no, took too long, or the device has lost the key: browsers don't tell which. */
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

/** Browsers bind such keys to a name, never to a bare address. */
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

  /** Asks the user, then makes the key. Answers with its public half: SPKI in base-64. The names stand in the device's list of keys. */
  async createKeys({ appName, accountName }: Prompt & { appName: string; accountName: string }): Promise<{ publicKey?: string }> {
    const owner = await ids.setOnce(OWNER, randomBytes(16));
    const { id, response } = await asked<AuthenticatorAttestationResponse>(
      navigator.credentials.create({
        publicKey: {
          challenge: randomBytes(32), // nobody asks who made the device, so it is never checked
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
   * Asks the user, then signs. What is signed is more than the payload, so the answer also carries these other parts:
   * the authenticator's data, the browser's and the signature, with dots between them.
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

  /** The device may go on listing a key that nobody uses any more. */
  deleteKeys: (): Promise<void> => ids.remove(KEY),
};
