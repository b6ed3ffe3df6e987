import { gcm } from '@noble/ciphers/aes.js';
import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { randomBytes, utf8Bytes } from '../../cryptography';

export type Bytes = Uint8Array<ArrayBuffer>;

const nonceSize = 12;

/** Says what the file is, and in which version of this format. */
const magic = utf8Bytes('OBJECTS1');
const saltEnd = magic.length + 32;
const checkEnd = saltEnd + 16;
export const headerSize = checkEnd + 8;

const isEqual = (a: Uint8Array, b: Uint8Array) => a.length === b.length && a.every((byte, index) => byte === b[index]);

const sumOf = (header: Uint8Array) => sha256(header.subarray(0, checkEnd)).subarray(0, headerSize - checkEnd);

/**
 * Encrypts the records of one file. Its keys come from the one database key and a salt of its own, and each record is
 * bound to its number in the file, so that none can be left out, repeated or exchanged unnoticed. A file without a key
 * has the same form, with keys that anybody can derive.
 */
export class Seal {
  readonly header: Bytes;
  private readonly secret: Bytes;
  private imported: Promise<CryptoKey> | undefined;

  constructor(key: Uint8Array | undefined, salt = randomBytes(saltEnd - magic.length)) {
    const derived = (purpose: string, length: number) => hkdf(sha256, key ?? new Uint8Array(), salt, utf8Bytes(purpose), length);
    this.secret = derived('records', 32) as Bytes;
    this.header = new Uint8Array(headerSize);
    this.header.set(magic);
    this.header.set(salt, magic.length);
    this.header.set(derived('check', checkEnd - saltEnd), saltEnd);
    this.header.set(sumOf(this.header), checkEnd);
  }

  /** The seal of an existing file, or what keeps it from being opened. */
  static of(file: Uint8Array, key: Uint8Array | undefined): Seal | 'damaged' | 'wrong-key' {
    const header = file.subarray(0, headerSize);
    if (!isEqual(header.subarray(0, magic.length), magic) || !isEqual(header.subarray(checkEnd), sumOf(header))) {
      return 'damaged';
    }
    const seal = new Seal(key, header.slice(magic.length, saltEnd) as Bytes);
    return isEqual(seal.header, header) ? seal : 'wrong-key';
  }

  /** At once, for records that are written while the page closes. */
  close(number: number, content: Uint8Array): Uint8Array {
    const nonce = randomBytes(nonceSize);
    return join(nonce, gcm(this.secret, nonce, place(number)).encrypt(content));
  }

  /** Several times faster for large records. */
  async closeSoon(number: number, content: Bytes): Promise<Uint8Array> {
    const nonce = randomBytes(nonceSize);
    const settings = { name: 'AES-GCM', iv: nonce, additionalData: place(number) };
    return join(nonce, new Uint8Array(await crypto.subtle.encrypt(settings, await this.key(), content)));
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

export function join(...parts: readonly Uint8Array[]): Bytes {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let end = 0;
  for (const part of parts) {
    whole.set(part, end);
    end += part.length;
  }
  return whole;
}
