/*
 * Importing this module puts a small `Buffer` on `globalThis`, so it has to load before code that
 * uses that global.
 */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The part of Node's `Buffer` that the server uses. */
class PageBuffer extends Uint8Array {
  readUInt32BE(offset = 0): number {
    return new DataView(this.buffer).getUint32(offset);
  }

  override toString(encoding?: 'hex' | 'base64'): string {
    if (encoding === 'hex') return bytesToHex(this);
    // `btoa` rejects characters above code 255, so each byte becomes exactly one character.
    if (encoding === 'base64') return btoa([...this].map((byte) => String.fromCharCode(byte)).join(''));
    return new TextDecoder().decode(this);
  }
}

export function toBuffer(data: string | Uint8Array): PageBuffer {
  // The constructor copies the bytes into a new ArrayBuffer, so they start at offset 0, where
  // `readUInt32BE` counts from.
  return new PageBuffer(typeof data === 'string' ? utf8ToBytes(data) : data);
}

Object.assign(globalThis, {
  Buffer: { from: toBuffer, byteLength: (text: string) => utf8ToBytes(text).length },
});
