import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { fromBase64, toBase64, utf8Bytes, utf8Text } from './bytes';

/** The key is the token's MD5; the IV is the MD5 of the token followed by that key in hex. */
export function keyIV(token: string): { key: Uint8Array; iv: Uint8Array } {
  const key = md5(utf8Bytes(token));
  return { key, iv: md5(utf8Bytes(token + bytesToHex(key))) };
}

let last: { token: string; key: Uint8Array; iv: Uint8Array } | undefined;

/** A client uses one token for all its frames. */
function secretsOf(token: string): { key: Uint8Array; iv: Uint8Array } {
  if (last?.token !== token) last = { token, ...keyIV(token) };
  return last;
}

/** Encrypts a frame of the game connection. Used by both client and server. */
export function encryptFrame(token: string, text: string): string {
  const { key, iv } = secretsOf(token);
  return toBase64(cbc(key, iv).encrypt(utf8Bytes(text)));
}

/** Throws on an invalid frame. */
export function decryptFrame(token: string, data: string): string {
  const { key, iv } = secretsOf(token);
  return utf8Text(cbc(key, iv).decrypt(fromBase64(data)));
}
