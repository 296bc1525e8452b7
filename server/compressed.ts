import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TEXTS = new Set(['.html', '.js', '.css', '.json', '.atlas', '.txt', '.fnt', '.ani', '.sk', '.svg']);
/** Nearly as small as it gets, in a tenth of the time. */
const QUALITY = 6;
const squeeze = {
  br: (data: Buffer) =>
    promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: QUALITY } }),
  gzip: promisify<Buffer, Buffer>(gzip),
};
type Encoding = keyof typeof squeeze;

/** The packed texts, by file, encoding and version. */
const packed = new Map<string, { changed: number; data: Promise<Buffer> }>();

/** A file as small as the client takes it; null for one that is sent as it is. */
export async function compressed(
  file: string,
  changed: number,
  accepted = '',
): Promise<{ encoding: Encoding; data: Buffer } | null> {
  if (!TEXTS.has(extname(file))) return null;
  const encoding = (['br', 'gzip'] as const).find((one) => accepted.includes(one));
  if (!encoding) return null;
  const key = `${encoding} ${file}`;
  let copy = packed.get(key);
  if (copy?.changed !== changed) {
    copy = { changed, data: readFile(file).then(squeeze[encoding]) };
    packed.set(key, copy);
  }
  return { encoding, data: await copy.data };
}
