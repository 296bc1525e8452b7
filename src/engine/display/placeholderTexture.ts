import { Texture } from 'pixi.js';
import { host } from '../host/Host';
import { destroySource } from './instructions';

/** The placeholder's size when the node has none. */
const SIZE = 100;
const LINE = 14;

/** A tile labelled with the path of a missing image, so that the gap is noticed. */
export function placeholderTexture(path: string, width = SIZE, height = SIZE): Texture {
  const canvas = host.createCanvas?.(Math.max(1, Math.ceil(width)), Math.max(1, Math.ceil(height)));
  const context = canvas?.getContext('2d');
  if (!canvas || !context) return new Texture({ source: Texture.WHITE.source });
  context.fillStyle = '#f7d9ec';
  context.strokeStyle = '#c2418c';
  context.lineWidth = 2;
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.strokeRect(1, 1, canvas.width - 2, canvas.height - 2);
  context.fillStyle = '#7a1f55';
  context.font = `${LINE - 2}px sans-serif`;
  context.textAlign = 'center';
  const parts = path.split('/').slice(-2);
  // Text is placed by its baseline, hence the extra third of a line. Two parts at height 100 get
  // baselines near 47.7 and 61.7.
  const top = canvas.height / 2 - ((parts.length - 1) * LINE) / 2 + LINE / 3;
  for (const [row, part] of parts.entries()) {
    context.fillText(part, canvas.width / 2, top + row * LINE, canvas.width - 6);
  }
  return Texture.from(canvas, true);
}

export function dropTile(tile: Texture): void {
  const { source } = tile;
  tile.destroy();
  // Other textures use the white source too, so only a tile's own canvas source is destroyed.
  if (source !== Texture.WHITE.source) destroySource(source);
}
