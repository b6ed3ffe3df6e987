export interface CryptRequest {
  operation: 'encrypt' | 'decrypt';
  bytes: Uint8Array;
  key: Uint8Array;
  iv: Uint8Array;
}

/** AES-256-CBC; runs on the page and in the worker. */
export async function crypt({ operation, bytes, key, iv }: CryptRequest): Promise<Uint8Array<ArrayBuffer>> {
  if (key.length !== 32 || iv.length !== 16) {
    throw new Error('AES-256-CBC takes a key of 32 bytes and an initialisation vector of 16');
  }
  // The casts are safe: `BufferSource` excludes only memory that threads share, and we use none.
  const imported = await crypto.subtle.importKey('raw', key as BufferSource, 'AES-CBC', false, [operation]);
  try {
    return new Uint8Array(await crypto.subtle[operation]({ name: 'AES-CBC', iv: iv as BufferSource }, imported, bytes as BufferSource));
  } catch (cause) {
    throw new Error(`Can't ${operation}: the key is wrong or the data is damaged`, { cause });
  }
}
