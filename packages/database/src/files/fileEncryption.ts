/*
 * Encrypts and decrypts buffers and files with AES-256-CBC, turning the content into base64 text
 * before it is encrypted. Small files pass through the buffer functions in one go, while larger
 * ones are streamed through generators that handle one piece at a time. Writing and reading choose
 * between the two by file size alone, so the length constants must fit each other and the files
 * that already exist.
 */
import { aes256cbc, fromBase64, joinBytes, randomBytes, toBase64, utf8Bytes, utf8Text } from '@kelvo/platform/cryptography';
import { files } from '@kelvo/platform/files';

import { reporting } from '../reporting';
import { getFileEncryptionKey, keyBytes } from './fileKey';

// An encrypted file starts with the initialisation vector. The rest is the base64 text of the content, encrypted as a whole or, from
// 1 MiB on, in pieces that fit into memory. The length of the file tells which of the two applies.
const vectorLength = 16;
/**
 * Not a multiple of 3, so the base64 text of a full piece ends with padding. Pieces must therefore
 * be decoded one by one, not as one joined text.
 */
const pieceLength = 65_536;
/**
 * The encrypted size of a full piece: 65,536 bytes become 87,384 base64 characters, which padding
 * extends to the next multiple of 16. It must change together with `pieceLength`, or reading would
 * cut pieces at the wrong places.
 */
const encryptedPieceLength = 87_392;
const smallestFileInPieces = 1_048_576;
/**
 * The encrypted size of 1,048,575 bytes, the largest content encrypted as a whole: 1,398,100
 * base64 characters, padded to 1,398,112, plus the vector. The smallest file in pieces has
 * 1,398,288 bytes, so the two ranges can't overlap.
 */
const longestWholeFile = 1_398_128;

type Cipher = { key: Uint8Array; vector: Uint8Array };

const encrypt = (plain: Uint8Array, { key, vector }: Cipher) => aes256cbc.encrypt(utf8Bytes(toBase64(plain)), key, vector);
const decrypt = async (encrypted: Uint8Array, { key, vector }: Cipher) =>
  fromBase64(utf8Text(await aes256cbc.decrypt(encrypted, key, vector)));

export function encryptBuffer(plain: Uint8Array, key?: string): Promise<Uint8Array> {
  return reporting('encryptBuffer', { dataLength: plain.length }, async () => {
    const cipher = { key: keyBytes(key), vector: randomBytes(vectorLength) };
    return joinBytes(cipher.vector, await encrypt(plain, cipher));
  });
}

export function decryptBuffer(encrypted: Uint8Array, key?: string): Promise<Uint8Array> {
  return reporting('decryptBuffer', { dataLength: encrypted.length }, async () => {
    const cipher = { key: keyBytes(key), vector: encrypted.subarray(0, vectorLength) };
    // `subarray` accepts input that is too short and returns fewer bytes, so the length has to be
    // checked here.
    if (encrypted.length < vectorLength) {
      throw new Error('Encrypted data too short - missing IV');
    }
    return decrypt(encrypted.subarray(vectorLength), cipher);
  });
}

async function sizeOf(inputPath: string): Promise<number> {
  if (!(await files.exists(inputPath))) {
    throw new Error('Input file does not exist');
  }
  return (await files.stat(inputPath)).size;
}

async function* encryptedPieces(path: string, size: number, key: string): AsyncGenerator<Uint8Array> {
  const cipher = { key: keyBytes(key), vector: randomBytes(vectorLength) };
  // The vector goes first, because `decryptedPieces` reads it from the start of the file.
  yield cipher.vector;
  for (let offset = 0; offset < size; offset += pieceLength) {
    // The last piece may be shorter: 1,048,577 bytes end with a piece of one byte.
    yield encrypt(await files.readRange(path, Math.min(pieceLength, size - offset), offset), cipher);
  }
}

async function* decryptedPieces(path: string, size: number, key: string): AsyncGenerator<Uint8Array> {
  const cipher = { key: keyBytes(key), vector: await files.readRange(path, vectorLength, 0) };
  // `size` and `offset` count encrypted bytes here, including the vector that is skipped.
  for (let offset = vectorLength; offset < size; offset += encryptedPieceLength) {
    yield decrypt(await files.readRange(path, Math.min(encryptedPieceLength, size - offset), offset), cipher);
  }
}

export function encryptFile(inputPath: string, outputPath: string, key?: string): Promise<void> {
  return reporting('encryptFile', { inputPath, outputPath }, async () => {
    const fileKey = key ?? (await getFileEncryptionKey());
    const size = await sizeOf(inputPath);
    // This is the size of the plain content, while `decryptFile` compares the encrypted size with
    // `longestWholeFile`.
    if (size < smallestFileInPieces) {
      await files.write(outputPath, await encryptBuffer(await files.readBytes(inputPath), fileKey));
    } else {
      await files.writeStream(outputPath, encryptedPieces(inputPath, size, fileKey));
    }
  });
}

export function decryptFile(inputPath: string, outputPath: string, key?: string): Promise<void> {
  return reporting('decryptFile', { inputPath, outputPath }, async () => {
    const fileKey = key ?? (await getFileEncryptionKey());
    const size = await sizeOf(inputPath);
    if (size <= longestWholeFile) {
      await files.write(outputPath, await decryptBuffer(await files.readBytes(inputPath), fileKey));
    } else {
      await files.writeStream(outputPath, decryptedPieces(inputPath, size, fileKey));
    }
  });
}

/** Returns the decrypted content for display. Nothing decrypted is written to disk. */
export function readEncryptedFile(inputPath: string): Promise<Uint8Array> {
  return reporting('readEncryptedFile', { inputPath }, async () => {
    const key = await getFileEncryptionKey();
    const size = await sizeOf(inputPath);
    if (size <= longestWholeFile) {
      return decryptBuffer(await files.readBytes(inputPath), key);
    }
    // Unlike in `decryptFile`, the whole content is held in memory, and briefly twice while the
    // pieces are joined.
    const pieces: Uint8Array[] = [];
    for await (const piece of decryptedPieces(inputPath, size, key)) {
      pieces.push(piece);
    }
    return joinBytes(...pieces);
  });
}

const ending = '.encrypted';

export const getEncryptedFilePath = (path: string): string => path + ending;

/** Checks only the file name. */
export const isFileEncrypted = async (path: string): Promise<boolean> => path.endsWith(ending);
