import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TEXTS = new Set(['.html', '.js', '.css', '.json', '.atlas', '.txt', '.fnt', '.ani', '.sk', '.svg']);
/** Compresses almost as well as the highest quality, in a tenth of the time. */
const QUALITY = 6;
const compress = {
  br: (data: Buffer) =>
    promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: QUALITY } }),
  gzip: promisify<Buffer, Buffer>(gzip),
};
type Encoding = keyof typeof compress;

/** Compressed files, by encoding and path. */
const cache = new Map<string, { changed: number; data: Promise<Buffer> }>();

/** A file in the best encoding that the client accepts; null if it is to be sent uncompressed. */
export async function compressed(
  file: string,
  changed: number,
  accepted = '',
): Promise<{ encoding: Encoding; data: Buffer } | null> {
  if (!TEXTS.has(extname(file))) return null;
  const encoding = (['br', 'gzip'] as const).find((one) => accepted.includes(one));
  if (!encoding) return null;
  const key = `${encoding} ${file}`;
  let copy = cache.get(key);
  if (copy?.changed !== changed) {
    copy = { changed, data: readFile(file).then(compress[encoding]) };
    cache.set(key, copy);
  }
  return { encoding, data: await copy.data };
}
