import { gcm } from '@noble/ciphers/aes.js';
import { joinBytes, randomBytes, sha256, utf8Bytes } from '../../cryptography';

export type Bytes = Uint8Array<ArrayBuffer>;

const nonceSize = 12;

/** Says what the file is, and in which version of this format. */
const magic = utf8Bytes('OBJECTS1');
const saltEnd = magic.length + 32;
const checkEnd = saltEnd + 16;
export const headerSize = checkEnd + 8;

const isEqual = (a: Uint8Array, b: Uint8Array) => a.length === b.length && a.every((byte, index) => byte === b[index]);

const sumOf = (header: Uint8Array) => sha256(header.subarray(0, checkEnd)).subarray(0, headerSize - checkEnd);

/** The database key in a form that derives others and can't be read again. Without a key: one that everybody has. */
export function masterKey(key: Uint8Array = Uint8Array.of(0)): Promise<CryptoKey> {
  return crypto.subtle.importKey('raw', key as Bytes, 'HKDF', false, ['deriveBits']);
}

async function derived(master: CryptoKey, salt: Bytes, purpose: string, length: number): Promise<Bytes> {
  const settings = { name: 'HKDF', hash: 'SHA-256', salt, info: utf8Bytes(purpose) };
  return new Uint8Array(await crypto.subtle.deriveBits(settings, master, length * 8));
}

/**
 * Encrypts the records of one file. Its keys come from the one database key and a salt of its own, and each record is
 * bound to its number in the file, so that none can be left out, repeated or exchanged unnoticed.
 */
export class Seal {
  private imported: Promise<CryptoKey> | undefined;

  private constructor(
    readonly header: Bytes,
    private readonly secret: Bytes,
  ) {}

  /** For a new file. */
  static async create(master: CryptoKey, salt = randomBytes(saltEnd - magic.length)): Promise<Seal> {
    const header = joinBytes(magic, salt, await derived(master, salt, 'check', checkEnd - saltEnd));
    return new Seal(joinBytes(header, sumOf(header)), await derived(master, salt, 'records', 32));
  }

  /** The seal of an existing file, or what keeps it from being opened. */
  static async of(file: Uint8Array, master: CryptoKey): Promise<Seal | 'damaged' | 'wrong-key'> {
    const header = file.subarray(0, headerSize);
    if (!isEqual(header.subarray(0, magic.length), magic) || !isEqual(header.subarray(checkEnd), sumOf(header))) {
      return 'damaged';
    }
    const seal = await Seal.create(master, header.slice(magic.length, saltEnd) as Bytes);
    return isEqual(seal.header, header) ? seal : 'wrong-key';
  }

  /** At once, for records that are written while the page closes. */
  close(number: number, content: Uint8Array): Uint8Array {
    const nonce = randomBytes(nonceSize);
    return joinBytes(nonce, gcm(this.secret, nonce, place(number)).encrypt(content));
  }

  /** Several times faster for large records. */
  async closeSoon(number: number, content: Bytes): Promise<Uint8Array> {
    const nonce = randomBytes(nonceSize);
    const settings = { name: 'AES-GCM', iv: nonce, additionalData: place(number) };
    return joinBytes(nonce, new Uint8Array(await crypto.subtle.encrypt(settings, await this.key(), content)));
  }

  /** Nothing if the record is damaged or not the one with this number. */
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
