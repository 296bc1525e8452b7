import { strToU8 } from 'fflate';

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** The alphabet with the padding as 65th character. */
export const charMap = `${ALPHABET}=`;

const SKIPPED = 255;
const bitsOf = new Uint8Array(65536).fill(SKIPPED);
for (let i = 0; i < 64; i++) bitsOf[ALPHABET.charCodeAt(i)] = i;

// Mini-game hosts have neither `TextDecoder` nor `TextEncoder`; fflate's encoder works without.
const decoder =
  typeof TextDecoder === 'undefined' ? null : new TextDecoder('utf-8', { fatal: true, ignoreBOM: true });

export const utf8Bytes = (text: string): Uint8Array => strToU8(text);

/** Throws on invalid UTF-8. */
export function utf8Text(bytes: Uint8Array): string {
  if (decoder) return decoder.decode(bytes);
  return decodeURIComponent(
    charsOf(bytes).replace(/[%\x80-\xff]/g, (byte) => `%${byte.charCodeAt(0).toString(16)}`),
  );
}

/** Reads Base64 leniently: blanks and line breaks are skipped, missing padding is accepted. */
export function fromBase64(text: string): Uint8Array {
  let length = text.length;
  while (length > 0 && text[length - 1] === '=') length--;
  if (length % 4 === 1) {
    throw new Error("'atob' failed: The string to be decoded is not correctly encoded.");
  }
  const bytes = new Uint8Array((length * 3) >> 2);
  let size = 0;
  let bits = 0;
  let held = 0;
  for (let i = 0; i < length; i++) {
    const value = bitsOf[text.charCodeAt(i)]!;
    if (value === SKIPPED) continue;
    bits = (bits << 6) | value;
    held += 6;
    if (held >= 8) {
      held -= 8;
      bytes[size++] = bits >> held;
      bits &= (1 << held) - 1;
    }
  }
  return bytes.subarray(0, size);
}

export function toBase64(bytes: Uint8Array): string {
  const codes = new Uint8Array(Math.ceil(bytes.length / 3) * 4);
  let at = 0;
  for (let i = 0; i < bytes.length; i += 3) {
    const left = bytes.length - i;
    const group = (bytes[i]! << 16) | ((bytes[i + 1] ?? 0) << 8) | (bytes[i + 2] ?? 0);
    codes[at++] = charMap.charCodeAt(group >> 18);
    codes[at++] = charMap.charCodeAt((group >> 12) & 63);
    codes[at++] = charMap.charCodeAt(left > 1 ? (group >> 6) & 63 : 64);
    codes[at++] = charMap.charCodeAt(left > 2 ? group & 63 : 64);
  }
  return charsOf(codes);
}

/** One character per code unit, converted in chunks because a call's argument count is limited. */
export function charsOf(codes: ArrayLike<number>, step = 8192): string {
  const units = ArrayBuffer.isView(codes) ? (codes as Uint8Array) : Uint16Array.from(codes);
  let text = '';
  for (let i = 0; i < units.length; i += step) {
    text += String.fromCharCode.apply(null, units.subarray(i, i + step) as unknown as number[]);
  }
  return text;
}
