type Bytes = Uint8Array<ArrayBuffer>;

/** How many bytes are read at once: the number of arguments of a call is limited. */
const portion = 8192;

export function toBase64(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += portion) {
    text += String.fromCharCode(...bytes.subarray(start, start + portion));
  }
  return btoa(text);
}

export function fromBase64(text: string): Bytes {
  const decoded = atob(text);
  const bytes = new Uint8Array(decoded.length);
  for (let i = 0; i < decoded.length; i++) {
    bytes[i] = decoded.charCodeAt(i);
  }
  return bytes;
}

/** For URLs and JSON Web Tokens: base64 without "+", "/" and "=". */
export const toBase64Url = (bytes: Uint8Array): string => toBase64(bytes).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');

const fromBase64Url = (text: string): Bytes => fromBase64(text.replaceAll('-', '+').replaceAll('_', '/'));

export function toHex(bytes: Uint8Array): string {
  let text = '';
  for (const byte of bytes) {
    text += byte.toString(16).padStart(2, '0');
  }
  return text;
}

export function fromHex(text: string): Bytes {
  if (!/^([0-9a-f]{2})*$/i.test(text)) {
    throw new Error('Not a hexadecimal text');
  }
  return Uint8Array.from(text.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));
}

export function joinBytes(...parts: readonly Uint8Array[]): Bytes {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let end = 0;
  for (const part of parts) {
    whole.set(part, end);
    end += part.length;
  }
  return whole;
}

export function utf8Bytes(text: string): Bytes {
  return new TextEncoder().encode(text) as Bytes;
}

/** Throws when the bytes aren't valid UTF-8, so that data decrypted with a wrong key doesn't pass for text. */
export function utf8Text(bytes: Uint8Array): string {
  return new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(bytes);
}

function parsedClaims(token: string): unknown {
  try {
    const payload = token.split('.')[1] ?? '';
    return JSON.parse(utf8Text(fromBase64Url(payload)));
  } catch {
    return undefined; // the parser's error would quote the token
  }
}

/** Reads the claims of a JSON Web Token without checking its signature, which only the server can do. */
export function jwtClaims(token: string): Record<string, unknown> {
  const claims = parsedClaims(token);
  if (typeof claims !== 'object' || claims === null || Array.isArray(claims)) {
    throw new Error('Not a JSON Web Token');
  }
  return claims as Record<string, unknown>;
}
