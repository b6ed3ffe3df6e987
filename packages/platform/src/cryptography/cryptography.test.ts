/*
 * Compares the cryptographic helpers with published test vectors, and checks encodings and token
 * parsing with inputs picked for their edge cases: data that fills a block exactly, long arrays,
 * characters outside ASCII and malformed tokens.
 */
import {
  aes256cbc,
  fromBase64,
  fromHex,
  jwtClaims,
  pbkdf2,
  randomBytes,
  sha256,
  toBase64,
  toHex,
  utf8Bytes,
  utf8Text,
  uuid1,
} from './index';

test('AES-256-CBC matches the standard’s test vector and rejects damaged data and short keys', async () => {
  // NIST SP 800-38A, F.2.5, first block; the second block is the padding.
  const key = fromHex('603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4');
  const iv = fromHex('000102030405060708090a0b0c0d0e0f');
  const encrypted = await aes256cbc.encrypt(fromHex('6bc1bee22e409f96e93d7e117393172a'), key, iv);
  expect(toHex(encrypted).slice(0, 32)).toBe('f58c4c04d6e5f1ba779eabfb5f7bfbd6');
  // The 16 bytes of input fill a block exactly, and PKCS#7 then adds a whole block of padding: 16
  // + 16 = 32.
  expect(encrypted).toHaveLength(32);
  expect(toHex(await aes256cbc.decrypt(encrypted, key, iv))).toBe('6bc1bee22e409f96e93d7e117393172a');
  // Without the padding block, the last decrypted byte is 2a, or 42. Padding bytes range from 1 to
  // 16, so decryption fails.
  await expect(aes256cbc.decrypt(encrypted.subarray(0, 16), key, iv)).rejects.toThrow('the key is wrong or the data is damaged');
  // AES itself also allows keys of 16 bytes, so it is the length check in `crypt` that rejects
  // this one.
  await expect(aes256cbc.encrypt(encrypted, key.subarray(0, 16), iv)).rejects.toThrow('32 bytes');
});

test('PBKDF2 and SHA-256 match the test vectors of their standards', async () => {
  const derived = await pbkdf2('passwd', utf8Bytes('salt'), 1, 64); // RFC 7914, section 11
  expect(toHex(derived)).toMatch(/^55ac046e56e3089fec1691c22544b605f94185216dde0465e68b9d57c20dacbc49ca9ccc.*19783$/);
  expect(toHex(sha256(utf8Bytes('abc')))).toBe('ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad');
});

test('fills long arrays with random bytes, and restores them from base64', () => {
  // `crypto.getRandomValues` fills at most 65,536 bytes per call, so this length needs several
  // calls. The end of the array would stay zero if only the first part were filled.
  const bytes = randomBytes(200_000);
  expect(bytes.subarray(-1000).some((byte) => byte !== 0)).toBe(true);
  expect(Buffer.from(fromBase64(toBase64(bytes))).equals(bytes)).toBe(true);
  expect(utf8Text(fromBase64('w6Twn5iA'))).toBe('ä😀');
});

test('reads the claims of a JSON Web Token, and throws for any other text', () => {
  // The bytes of "ÿ?>" (bf 3f 3e) become "vz8-" here. The "-" exists only in the URL variant of
  // base64, and the padding is left out, so a plain base64 decoder isn't enough.
  const payload = Buffer.from('{"exp":1,"name":"Jörg ÿ?>"}').toString('base64url');
  expect(jwtClaims(`e30.${payload}.x`)).toEqual({ exp: 1, name: 'Jörg ÿ?>' });
  // "MQ" decodes to 1, which is valid JSON but not an object with claims.
  for (const token of ['', 'abc', 'a.b.c', 'e30.MQ.x']) {
    expect(() => jwtClaims(token)).toThrow('Not a JSON Web Token');
  }
});

test('uuid1() returns time-based UUIDs', () => {
  // The 1 that opens the third group is the UUID version; 8, 9, a or b at the start of the fourth
  // marks the standard variant.
  expect(uuid1()).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-1[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
});
