import { fromBase64 } from './bytes';

interface Key {
  modulus: bigint;
  exponent: bigint;
  size: number;
}

/** Encrypts with a public key in PEM form and random padding (PKCS#1 v1.5). */
export function rsaEncrypt(pem: string, message: Uint8Array): Uint8Array {
  const key = readKey(pem, 'public');
  if (message.length > key.size - 11) throw new Error('the text is too long for the key');
  const block = new Uint8Array(key.size);
  const padding = block.subarray(2, key.size - message.length - 1);
  crypto.getRandomValues(padding);
  for (let i = 0; i < padding.length; i++)
    while (padding[i] === 0) crypto.getRandomValues(padding.subarray(i, i + 1));
  block[1] = 2;
  block.set(message, key.size - message.length);
  return power(block, key);
}

/** Decrypts with a private key in PEM form. */
export function rsaDecrypt(pem: string, data: Uint8Array): Uint8Array {
  const key = readKey(pem, 'private');
  const block = power(data, key);
  const end = block.indexOf(0, 2);
  if (data.length !== key.size || block[0] !== 0 || block[1] !== 2 || end < 10)
    throw new Error('wrong padding');
  return block.subarray(end + 1);
}

/** Finds modulus and exponent in any of the usual PEM forms: bare, or wrapped with the algorithm's name. */
function readKey(pem: string, kind: 'public' | 'private'): Key {
  const numbers = readNumbers(fromBase64(pem.replace(/-----[^-]+-----/g, '').replace(/\s/g, '')));
  // A private key lists version, modulus, public and private exponent; a wrapped one has a version of its own.
  const at = numbers.findIndex((number) => number.length > 32);
  const modulus = numbers[at];
  const exponent = numbers[kind === 'public' ? at + 1 : at + 2];
  if (!modulus || !exponent) throw new Error(`no ${kind} key`);
  return { modulus: toNumber(modulus), exponent: toNumber(exponent), size: modulus.length };
}

const INTEGER = 0x02;
const BIT_STRING = 0x03;
const OCTET_STRING = 0x04;
const SEQUENCE = 0x30;

/** All integers in a DER structure, in order, without leading zeros. */
function readNumbers(der: Uint8Array): Uint8Array[] {
  const numbers: Uint8Array[] = [];
  let at = 0;
  while (at < der.length) {
    const tag = der[at]!;
    const lengthBytes = Math.max(der[at + 1]! - 128, 0);
    const start = at + 2 + lengthBytes;
    const length = lengthBytes > 0 ? Number(toNumber(der.subarray(at + 2, start))) : der[at + 1]!;
    at = start + length;
    const content = der.subarray(start, at);
    if (tag === INTEGER) numbers.push(content.subarray(content[0] === 0 ? 1 : 0));
    else if (tag === SEQUENCE || tag === OCTET_STRING) numbers.push(...readNumbers(content));
    else if (tag === BIT_STRING) numbers.push(...readNumbers(content.subarray(1)));
  }
  return numbers;
}

function power(block: Uint8Array, { modulus, exponent, size }: Key): Uint8Array {
  let base = toNumber(block) % modulus;
  let result = 1n;
  for (let left = exponent; left > 0n; left >>= 1n) {
    if (left & 1n) result = (result * base) % modulus;
    base = (base * base) % modulus;
  }
  const bytes = new Uint8Array(size);
  for (let i = size - 1; i >= 0; i--, result >>= 8n) bytes[i] = Number(result & 255n);
  return bytes;
}

function toNumber(bytes: Uint8Array): bigint {
  let hex = '0x0';
  for (const byte of bytes) hex += byte.toString(16).padStart(2, '0');
  return BigInt(hex);
}
