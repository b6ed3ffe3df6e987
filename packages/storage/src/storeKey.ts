import { credentials } from '@kelvo/platform/credentials';
import { randomBytes, toBase64 } from '@kelvo/platform/cryptography';
import { plainStore } from '@kelvo/platform/keyValueStore';

/** Names the credential, its user and, in old installations, the plain entry that held the key. */
const KEY_NAME = '@gtvfy/parwxxh/guidkxmvru-dtp';
const ATTEMPTS = 3;

/** A store that doesn't answer may hold the key: a new one in its place would lock the user's session away for good. */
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
