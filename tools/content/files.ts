import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';

/** Writes a file atomically. An unchanged file isn't touched, so that watchers don't reload it. */
export async function writeChanged(file: string, data: string | Uint8Array): Promise<void> {
  const bytes = Buffer.from(data as Uint8Array);
  if (
    await readFile(file).then(
      (old) => old.equals(bytes),
      () => false,
    )
  )
    return;
  await mkdir(dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}.tmp`;
  await writeFile(draft, bytes);
  await rename(draft, file);
}
