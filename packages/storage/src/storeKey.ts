import { credentials } from '@kelvo/platform/credentials';
import { randomBytes, toBase64 } from '@kelvo/platform/cryptography';
import { plainStore } from '@kelvo/platform/keyValueStore';

/** The name of the credential and of its user. In old installations, also the name of the unencrypted entry that contained the key. */
const KEY_NAME = '@gtvfy/parwxxh/guidkxmvru-dtp';
const ATTEMPTS = 3;

/**
 * Retries the task, and throws after the last attempt. A failing credential store may still contain the key: if a new key replaced it,
 * the stored session could never be decrypted again.
 */
async function insist<Result>(task: () => Promise<Result>): Promise<Result> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await task();
    } catch (error) {
      if (attempt === ATTEMPTS) {
        throw error;
      }
    }
  }
}

export async function getStoreKey(): Promise<string> {
  const plainKey = await plainStore.get(KEY_NAME);
  const key = await insist(() => credentials.ensure(KEY_NAME, KEY_NAME, () => plainKey ?? toBase64(randomBytes(64))));
  if (plainKey === key) {
    await plainStore.remove(KEY_NAME);
  }
  return key;
}
