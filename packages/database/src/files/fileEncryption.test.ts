/*
 * Tests the key for files and the encryption of buffers and files, mainly at the sizes where the
 * file format changes. Failing input must be rejected without touching the target file. Each test
 * starts without files.
 */
import { credentials } from '@kelvo/platform/credentials';
import { randomBytes } from '@kelvo/platform/cryptography';
import { documents, files } from '@kelvo/platform/files';

import { decryptBuffer, decryptFile, encryptBuffer, encryptFile, readEncryptedFile } from './fileEncryption';
import { getFileEncryptionKey, initializeFileEncryption } from './fileKey';

const plain = `${documents}/photo.jpg`;
const encrypted = `${plain}.encrypted`;
const decrypted = `${documents}/copy.jpg`;

beforeEach(() => files.clearAll());

test('creates no key while the credential store fails, and a single key for simultaneous first calls', async () => {
  jest.spyOn(credentials, 'ensure').mockRejectedValueOnce(new Error('locked'));
  expect(await initializeFileEncryption()).toBe(false);
  expect(await credentials.get('fileEncryptionKey')).toBeNull();
  const [first, second] = await Promise.all([getFileEncryptionKey(), getFileEncryptionKey()]);
  // 64 hexadecimal digits stand for the 32 bytes of an AES-256 key.
  expect(first).toMatch(/^[0-9a-f]{64}$/);
  expect(second).toBe(first);
  expect(await credentials.get('fileEncryptionKey')).toEqual({ username: 'fileEncryption', password: first });
});

// Even empty content takes 32 bytes: the vector and one block of padding. The next two rows lie on
// both sides of the change to pieces: 16 full pieces give 16 + 16 × 87,392 = 1,398,288 bytes. One
// more byte starts a piece of a single 16-byte block.
test.each([
  [0, 32],
  [1_048_575, 1_398_128],
  [1_048_576, 1_398_288],
  [1_048_577, 1_398_304],
])('encrypts %i bytes into %i bytes and decrypts them unchanged', async (size, encryptedSize) => {
  const content = randomBytes(size);
  await files.write(plain, content);
  await encryptFile(plain, encrypted);
  expect((await files.stat(encrypted)).size).toBe(encryptedSize);
  await decryptFile(encrypted, decrypted);
  expect(Buffer.compare(await files.readBytes(decrypted), content)).toBe(0);
  expect(Buffer.compare(await readEncryptedFile(encrypted), content)).toBe(0);
});

test('rejects and leaves no partial file when one piece can not be decrypted', async () => {
  await files.write(plain, randomBytes(1_100_000));
  await encryptFile(plain, encrypted);
  const spoiled = await files.readBytes(encrypted);
  // Skips the vector and three pieces and spoils the fourth of 17, so the failure comes after some
  // content was already decrypted.
  spoiled.fill(7, 16 + 87_392 * 3, 16 + 87_392 * 4);
  await files.write(encrypted, spoiled);
  await files.write(decrypted, 'the earlier content');
  await expect(decryptFile(encrypted, decrypted)).rejects.toBeDefined();
  expect(await files.read(decrypted, 'utf8')).toBe('the earlier content');
  // No temporary file may remain either.
  expect((await files.list(documents)).map(({ name }) => name)).toEqual(['copy.jpg', 'photo.jpg', 'photo.jpg.encrypted']);
});

test('uses a new initialisation vector each time, and rejects input that is too short or missing', async () => {
  const key = '01'.repeat(32);
  const content = randomBytes(20);
  const [one, other] = [await encryptBuffer(content, key), await encryptBuffer(content, key)];
  expect(Buffer.compare(one, other)).not.toBe(0);
  expect(Buffer.compare(await decryptBuffer(one, key), await decryptBuffer(other, key))).toBe(0);
  // One byte less than the vector needs.
  await expect(decryptBuffer(randomBytes(15), key)).rejects.toThrow('Encrypted data too short - missing IV');
  await expect(encryptFile(plain, encrypted)).rejects.toThrow('Input file does not exist');
});
