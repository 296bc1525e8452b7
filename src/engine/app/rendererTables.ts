import { BatchTextureArray, cleanHash, type WebGLRenderer } from 'pixi.js';
import { clock } from '../kernel/Clock';

const CLEAN_MS = 10_000;

/** The renderer's tables of textures, buffers and shapes: `context[hash]` holds them by id. */
type Tables = { context: Record<string, Record<string, unknown>>; hash: string }[];

/**
 * PixiJS leaves an empty entry in its tables for everything that it has ever drawn. Only its own garbage collector, which
 * is off, would remove some of them.
 */
export function keepTablesSmall(renderer: WebGLRenderer): void {
  const tables = (renderer.gc as unknown as { _managedResourceHashes: Tables })._managedResourceHashes;
  clock.loop(CLEAN_MS, renderer, () => {
    for (const { context, hash } of tables) context[hash] = cleanHash(context[hash]!);
  });
  // Batches are pooled, so each would come to list every texture.
  BatchTextureArray.prototype.clear = function (this: BatchTextureArray) {
    for (const { uid } of this.textures.splice(0, this.count)) delete this.ids[uid];
    this.count = 0;
  };
}
