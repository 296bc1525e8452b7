import { concatBytes } from '@noble/hashes/utils.js';
import { Gunzip, gunzipSync, Unzlib, unzlibSync } from 'fflate';

/** The packed bytes that `inflateInParts` reads at a time. */
const PART_BYTES = 32_768;

/** Unpacks gzip or zlib data, detected by its header. Throws if the checksum, which fflate ignores, doesn't match. */
export function inflate(packed: Uint8Array): Uint8Array {
  return checked(isGzip(packed) ? gunzipSync(packed) : unzlibSync(packed), packed);
}

/** Like `inflate`, but pauses after each part, so that large data can be unpacked over several frames. */
export function* inflateInParts(packed: Uint8Array): Generator<void, Uint8Array> {
  const parts: Uint8Array[] = [];
  const stream = new (isGzip(packed) ? Gunzip : Unzlib)((part) => parts.push(part));
  for (let at = 0; at < packed.length; at += PART_BYTES) {
    if (at > 0) yield;
    stream.push(packed.subarray(at, at + PART_BYTES), at + PART_BYTES >= packed.length);
  }
  return checked(concatBytes(...parts), packed);
}

/** Throws if the data is not zlib data either. */
function isGzip(packed: Uint8Array): boolean {
  const header = viewOf(packed).getUint16(0);
  if (header === 0x1f8b) return true;
  if ((header & 0x0f00) === 0x0800 && header % 31 === 0) return false;
  throw new Error('neither gzip nor zlib data');
}

function checked(bytes: Uint8Array, packed: Uint8Array): Uint8Array {
  const view = viewOf(packed);
  const isIntact = isGzip(packed)
    ? crc32(bytes) === view.getUint32(packed.length - 8, true)
    : adler32(bytes) === view.getUint32(packed.length - 4);
  if (!isIntact) throw new Error('the compressed data is damaged');
  return bytes;
}

const viewOf = (bytes: Uint8Array) => new DataView(bytes.buffer, bytes.byteOffset, bytes.length);

const CRC_TABLE = Int32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? 0xedb88320 ^ (crc >>> 1) : crc >>> 1;
  return crc;
});

function crc32(bytes: Uint8Array): number {
  let crc = -1;
  for (let i = 0; i < bytes.length; i++) crc = CRC_TABLE[(crc ^ bytes[i]!) & 255]! ^ (crc >>> 8);
  return ~crc >>> 0;
}

/** The sums stay small integers for this many bytes, so they are reduced only once per block. */
const ADLER_BLOCK = 2048;

function adler32(bytes: Uint8Array): number {
  let low = 1;
  let high = 0;
  for (let i = 0; i < bytes.length; ) {
    for (const end = Math.min(i + ADLER_BLOCK, bytes.length); i < end; i++) {
      low += bytes[i]!;
      high += low;
    }
    low %= 65521;
    high %= 65521;
  }
  return high * 0x10000 + low;
}
