import { gcm } from '@noble/ciphers/aes.js';
import { joinBytes, randomBytes, sha256, utf8Bytes } from '../../cryptography';

export type Bytes = Uint8Array<ArrayBuffer>;

const nonceSize = 12;

/** The first bytes of each file. They identify its type and the version of its format. */
const magic = utf8Bytes('OBJECTS1');
const saltEnd = magic.length + 32;
const checkEnd = saltEnd + 16;
export const headerSize = checkEnd + 8;

const isEqual = (a: Uint8Array, b: Uint8Array) => a.length === b.length && a.every((byte, index) => byte === b[index]);

const sumOf = (header: Uint8Array) => sha256(header.subarray(0, checkEnd)).subarray(0, headerSize - checkEnd);

/** Imports the database key: other keys can be derived from it, but it can't be read again. When omitted, a publicly known key is used. */
export function masterKey(key: Uint8Array = Uint8Array.of(0)): Promise<CryptoKey> {
  return crypto.subtle.importKey('raw', key as Bytes, 'HKDF', false, ['deriveBits']);
}

async function derived(master: CryptoKey, salt: Bytes, purpose: string, length: number): Promise<Bytes> {
  const settings = { name: 'HKDF', hash: 'SHA-256', salt, info: utf8Bytes(purpose) };
  return new Uint8Array(await crypto.subtle.deriveBits(settings, master, length * 8));
}

/**
 * Encrypts the records of one file. Its keys are derived from the database key and a salt that only this file has. Each record is bound to
 * its number in the file, so that missing, repeated or swapped records are detected.
 */
export class Seal {
  private imported: Promise<CryptoKey> | undefined;

  private constructor(
    readonly header: Bytes,
    private readonly secret: Bytes,
  ) {}

  /** Creates the seal of a new file. The `salt` is given only for an existing one. */
  static async create(master: CryptoKey, salt = randomBytes(saltEnd - magic.length)): Promise<Seal> {
    const header = joinBytes(magic, salt, await derived(master, salt, 'check', checkEnd - saltEnd));
    return new Seal(joinBytes(header, sumOf(header)), await derived(master, salt, 'records', 32));
  }

  /** Resolves with the seal of an existing file, or with the reason why it can't be opened. */
  static async of(file: Uint8Array, master: CryptoKey): Promise<Seal | 'damaged' | 'wrong-key'> {
    const header = file.subarray(0, headerSize);
    if (!isEqual(header.subarray(0, magic.length), magic) || !isEqual(header.subarray(checkEnd), sumOf(header))) {
      return 'damaged';
    }
    const seal = await Seal.create(master, header.slice(magic.length, saltEnd) as Bytes);
    return isEqual(seal.header, header) ? seal : 'wrong-key';
  }

  /** Encrypts synchronously, because some records are written while the page closes. */
  close(number: number, content: Uint8Array): Uint8Array {
    const nonce = randomBytes(nonceSize);
    return joinBytes(nonce, gcm(this.secret, nonce, place(number)).encrypt(content));
  }

  /** Encrypts asynchronously, which is several times faster for large records. */
  async closeSoon(number: number, content: Bytes): Promise<Uint8Array> {
    const nonce = randomBytes(nonceSize);
    const settings = { name: 'AES-GCM', iv: nonce, additionalData: place(number) };
    return joinBytes(nonce, new Uint8Array(await crypto.subtle.encrypt(settings, await this.key(), content)));
  }

  /** Decrypts a record. Resolves with `undefined` if it is damaged or has another number. */
  async open(number: number, record: Bytes): Promise<Uint8Array | undefined> {
    const settings = { name: 'AES-GCM', iv: record.subarray(0, nonceSize), additionalData: place(number) };
    const key = await this.key();
    return crypto.subtle.decrypt(settings, key, record.subarray(nonceSize)).then(
      (content) => new Uint8Array(content),
      () => undefined,
    );
  }

  private key(): Promise<CryptoKey> {
    return (this.imported ??= crypto.subtle.importKey('raw', this.secret, 'AES-GCM', false, ['encrypt', 'decrypt']));
  }
}

function place(number: number): Bytes {
  const bytes = new Uint8Array(4);
  new DataView(bytes.buffer).setUint32(0, number);
  return bytes;
}
