import type { BoundsData, Texture } from 'pixi.js';
import { Quads } from './Quads';

/** Each sector is a quad: the centre and three points of the rim. */
const SECTORS = 24;

/** The largest circle in the middle of `box`, cut from a texture whose trimmed pixels fill `drawn`. */
export function disc({ uvs }: Texture, box: BoundsData, drawn: BoundsData): Quads {
  const [middleX, middleY] = [box.maxX / 2, box.maxY / 2];
  const radius = Math.min(middleX, middleY);
  const [width, height] = [drawn.maxX - drawn.minX, drawn.maxY - drawn.minY];
  const quads = new Quads();
  if (!(width > 0 && height > 0)) return quads;
  for (let point = 0; point < SECTORS * 4; point++) {
    const [sector, corner] = [Math.floor(point / 4), point % 4];
    const angle = ((sector * 2 + corner - 1) * Math.PI) / SECTORS;
    const reach = corner === 0 ? 0 : radius;
    // Beyond the trimmed edges lie the atlas's other images.
    const u = fraction((middleX + reach * Math.cos(angle) - drawn.minX) / width);
    const v = fraction((middleY + reach * Math.sin(angle) - drawn.minY) / height);
    quads.positions.push(drawn.minX + u * width, drawn.minY + v * height);
    quads.uvs.push(uvs.x0 + u * (uvs.x2 - uvs.x0), uvs.y0 + v * (uvs.y2 - uvs.y0));
  }
  return quads;
}

function fraction(value: number): number {
  return Math.max(0, Math.min(value, 1));
}
