/*
 * Turns a texture file into a pixi source whose pixels stay compressed. The data is unzipped if
 * needed, its header is checked against the format table and the device, and the pixel range is
 * passed on as a view, not a copy. A failed check gives null.
 */
import { gunzipSync } from 'fflate';
import { CompressedSource, type TEXTURE_FORMATS } from 'pixi.js';
import { device } from '../host/device';

const VERSION_3 = 0x03525650;
const HEADER_BYTES = 52;
const PREMULTIPLIED = 2;

/** The supported pixel formats, with the bytes per block of 4 x 4 pixels. */
const FORMATS: Record<number, { format: TEXTURE_FORMATS; blockBytes: number }> = {
  22: { format: 'etc2-rgb8unorm', blockBytes: 8 },
  23: { format: 'etc2-rgba8unorm', blockBytes: 16 },
  24: { format: 'etc2-rgb8a1unorm', blockBytes: 8 },
  27: { format: 'astc-4x4-unorm', blockBytes: 16 },
};

/** Parses a PVR container, gzipped or not; null if it isn't one or the device doesn't support its format. */
export function readPvr(
  file: ArrayBuffer,
  resolution: number,
): { source: CompressedSource; bytes: number } | null {
  const data = unzipped(new Uint8Array(file));
  if (!data || data.length < HEADER_BYTES) return null;
  const header = new DataView(data.buffer, data.byteOffset, HEADER_BYTES);
  const field = (index: number) => header.getUint32(index * 4, true);
  const known = FORMATS[field(2)];
  // The pixel format spans two fields; the table is keyed by the first, so the second must be
  // zero.
  if (field(0) !== VERSION_3 || field(3) !== 0 || !known) return null;
  const { format, blockBytes } = known;
  if (!device.textureFormats.some((family) => format.startsWith(family))) return null;
  const height = field(6);
  const width = field(7);
  // Partial blocks count as whole ones: 10 x 6 pixels at 8 bytes per block take 3 * 2 * 8 = 48
  // bytes.
  const bytes = Math.ceil(width / 4) * Math.ceil(height / 4) * blockBytes;
  const start = HEADER_BYTES + field(12);
  if (data.length < start + bytes) return null;
  const source = new CompressedSource({
    resource: [data.subarray(start, start + bytes)],
    width: width / resolution,
    height: height / resolution,
    resolution,
    format,
    alphaMode: field(1) & PREMULTIPLIED ? 'premultiplied-alpha' : 'no-premultiply-alpha',
  });
  return { source, bytes };
}

function unzipped(data: Uint8Array): Uint8Array | null {
  // Data without the gzip signature, even an empty file, passes through unchanged for the caller's
  // checks.
  if (data[0] !== 0x1f || data[1] !== 0x8b) return data;
  try {
    return gunzipSync(data);
  } catch {
    return null;
  }
}
