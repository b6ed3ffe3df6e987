export { aes256cbc } from './aes';
export { fromBase64, fromHex, joinBytes, jwtClaims, toBase64, toBase64Url, toHex, utf8Bytes, utf8Text } from './encoding';
export { pbkdf2, sha256 } from './hashes';
export { randomBytes, uuid1, uuid4 } from './random';
