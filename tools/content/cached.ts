import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { writeChanged } from './files';

const FOLDER = '.cache/content';

export function digest(data: string | Uint8Array): string {
  return createHash('md5').update(data).digest('hex');
}

/**
 * Returns the cached result for a name, or rebuilds it when its inputs have changed. Only the latest result is kept.
 */
export async function cached(
  name: string,
  madeFrom: string,
  make: () => Uint8Array | Promise<Uint8Array>,
): Promise<Uint8Array> {
  const file = `${FOLDER}/${name}`;
  const key = Buffer.from(digest(madeFrom), 'latin1');
  const known = await readFile(file).catch(() => undefined);
  if (known?.subarray(0, key.length).equals(key)) return known.subarray(key.length);
  const data = await make();
  await writeChanged(file, Buffer.concat([key, data]));
  return data;
}
