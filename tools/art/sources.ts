import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

/** The folder of all drawings. */
export const ART = fileURLToPath(new URL('../../content/art/', import.meta.url));
/** The houses' plans, from which their furniture is drawn. */
const HOMES = join(ART, '../homes');
const TOOLS = fileURLToPath(new URL('.', import.meta.url));

/** The generated list of all images, written into the art folder. */
export const PATHS = join(ART, 'paths.ts');

/** A hash of the drawings and of the art build's own code. */
export function hashSources(): string {
  const hash = createHash('sha1');
  for (const folder of [ART, HOMES, TOOLS])
    for (const file of (readdirSync(folder, { recursive: true }) as string[]).sort()) {
      const path = join(folder, file);
      if (file.endsWith('.ts') && path !== PATHS) hash.update(file).update(readFileSync(path));
    }
  return hash.digest('hex');
}
