import { credentials } from '@kelvo/platform/credentials';
import { randomBytes, toBase64 } from '@kelvo/platform/cryptography';
import { plainStore } from '@kelvo/platform/keyValueStore';

/** Names the credential, its user and, in old installations, the plain entry that held the key. */
const KEY_NAME = '@gtvfy/parwxxh/guidkxmvru-dtp';
const ATTEMPTS = 3;

async function readCredential() {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await credentials.get(KEY_NAME);
    } catch (error) {
      // A store that doesn't answer may hold the key: a new one in its place would lock the user's session away for good.
      if (attempt === ATTEMPTS) {
        throw error;
      }
    }
  }
}

export async function getStoreKey(): Promise<string> {
  const [credential, plainKey] = await Promise.all([readCredential(), plainStore.get(KEY_NAME)]);
  if (credential) {
    if (plainKey === credential.password) {
      await plainStore.remove(KEY_NAME);
    }
    return credential.password;
  }
  const key = plainKey ?? toBase64(randomBytes(64));
  await credentials.set(KEY_NAME, KEY_NAME, key);
  if (plainKey && (await readCredential())?.password === plainKey) {
    await plainStore.remove(KEY_NAME);
  }
  return key;
}
