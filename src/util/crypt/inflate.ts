import { gunzipSync, unzlibSync } from 'fflate';

/** Unpacks gzip or zlib data, detected by its header. Throws if the checksum, which fflate ignores, doesn't match. */
export function inflate(packed: Uint8Array): Uint8Array {
  const view = new DataView(packed.buffer, packed.byteOffset, packed.length);
  const header = view.getUint16(0);
  if (header === 0x1f8b) return checked(gunzipSync(packed), crc32, view.getUint32(packed.length - 8, true));
  if ((header & 0x0f00) === 0x0800 && header % 31 === 0) {
    return checked(unzlibSync(packed), adler32, view.getUint32(packed.length - 4));
  }
  throw new Error('neither gzip nor zlib data');
}

function checked(bytes: Uint8Array, checksum: (bytes: Uint8Array) => number, expected: number): Uint8Array {
  if (checksum(bytes) !== expected) throw new Error('the compressed data is damaged');
  return bytes;
}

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
