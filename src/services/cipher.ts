import { ecb } from '@noble/ciphers/aes.js';

const bytes = (text: string) => new TextEncoder().encode(text);

/** AES-128 in ECB mode with PKCS#7 padding, as Base64: what both sides of the envelope speak. */
export function encipher(text: string, key: string): string {
  const secret = ecb(bytes(key)).encrypt(bytes(text));
  return btoa(Array.from(secret, (byte) => String.fromCharCode(byte)).join(''));
}

/** Yields the JSON value that the text holds, or the bare text when it isn't JSON. */
export function decipherResponseText(text: string, key: string): unknown {
  if (text === '') return text;
  const secret = Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
  const plain = new TextDecoder('utf-8', { fatal: true }).decode(ecb(bytes(key)).decrypt(secret));
  try {
    return JSON.parse(plain);
  } catch {
    return plain;
  }
}
