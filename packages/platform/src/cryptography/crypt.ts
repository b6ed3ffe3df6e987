export interface CryptRequest {
  operation: 'encrypt' | 'decrypt';
  bytes: Uint8Array;
  key: Uint8Array;
  iv: Uint8Array;
}

/** AES-256-CBC, on the page for small data and in the worker for big. */
export async function crypt({ operation, bytes, key, iv }: CryptRequest): Promise<Uint8Array<ArrayBuffer>> {
  if (key.length !== 32 || iv.length !== 16) {
    throw new Error('AES-256-CBC takes a key of 32 bytes and an initialisation vector of 16');
  }
  // None of our bytes are shared between threads, which is all that these types tell apart.
  const imported = await crypto.subtle.importKey('raw', key as BufferSource, 'AES-CBC', false, [operation]);
  return new Uint8Array(await crypto.subtle[operation]({ name: 'AES-CBC', iv: iv as BufferSource }, imported, bytes as BufferSource));
}
