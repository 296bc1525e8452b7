import { gunzipSync } from 'fflate';
import { CompressedSource, type TEXTURE_FORMATS } from 'pixi.js';
import { device } from '../host/device';

const PVR_3 = 0x03525650;
const PVR_PREMULTIPLIED = 2;
const KTX_1 = 0x58544bab;
/** The smallest file: a PVR header and one block. */
const MIN_BYTES = 60;

/** The supported pixel formats, with the bytes per block of 4 x 4 pixels and their ids in each container. */
const FORMATS: readonly { format: TEXTURE_FORMATS; blockBytes: number; pvr: number; ktx: number }[] = [
  { format: 'etc2-rgb8unorm', blockBytes: 8, pvr: 22, ktx: 0x9274 },
  { format: 'etc2-rgba8unorm', blockBytes: 16, pvr: 23, ktx: 0x9278 },
  { format: 'etc2-rgb8a1unorm', blockBytes: 8, pvr: 24, ktx: 0x9276 },
  { format: 'astc-4x4-unorm', blockBytes: 16, pvr: 27, ktx: 0x93b0 },
];

/** Parses a PVR or KTX container, gzipped or not; null if it is neither or the device doesn't support its format. */
export function readCompressedTexture(
  file: ArrayBuffer,
  resolution: number,
): { source: CompressedSource; bytes: number } | null {
  const data = unzipped(new Uint8Array(file));
  const header = data && readHeader(data);
  if (!header?.known) return null;
  const { width, height, start, premultiplied } = header;
  const { format, blockBytes } = header.known;
  if (!device.textureFormats.some((family) => format.startsWith(family))) return null;
  const bytes = Math.ceil(width / 4) * Math.ceil(height / 4) * blockBytes;
  if (!data || data.length < start + bytes) return null;
  const source = new CompressedSource({
    resource: [data.subarray(start, start + bytes)],
    width: width / resolution,
    height: height / resolution,
    resolution,
    format,
    alphaMode: premultiplied ? 'premultiplied-alpha' : 'no-premultiply-alpha',
  });
  return { source, bytes };
}

/** `start` is the offset of the pixels, behind the header and its metadata. */
function readHeader(data: Uint8Array) {
  if (data.length < MIN_BYTES) return null;
  const view = new DataView(data.buffer, data.byteOffset, data.length);
  const field = (index: number) => view.getUint32(index * 4, true);
  if (field(0) === PVR_3 && field(3) === 0) {
    const known = FORMATS.find(({ pvr }) => pvr === field(2));
    const premultiplied = (field(1) & PVR_PREMULTIPLIED) !== 0;
    return { known, width: field(7), height: field(6), start: 52 + field(12), premultiplied };
  }
  if (field(0) !== KTX_1 || data.length < 68) return null;
  const known = FORMATS.find(({ ktx }) => ktx === field(7));
  return { known, width: field(9), height: field(10), start: 68 + field(15), premultiplied: false };
}

function unzipped(data: Uint8Array): Uint8Array | null {
  if (data[0] !== 0x1f || data[1] !== 0x8b) return data;
  try {
    return gunzipSync(data);
  } catch {
    return null;
  }
}
