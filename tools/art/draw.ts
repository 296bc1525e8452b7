import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import { definitions } from '#content/art/kit/paint';
import type { Picture } from '#content/art/kit/picture';
import { writeChanged } from '../content/files';

/** A rendered drawing, trimmed to its visible pixels; `x` and `y` are the amounts trimmed on the left and top. */
export interface Raster {
  png: Buffer;
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The complete SVG document of a drawing. */
export const documentOf = ({ w, h, svg }: Picture): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}">${definitions(svg)}${svg}</svg>`;

export const hash = (text: string): string => createHash('sha1').update(text).digest('hex').slice(0, 16);

/** The bounding box of all non-transparent pixels. */
function visible(pixels: Buffer, width: number, height: number): Omit<Raster, 'png'> {
  const alpha = (x: number, y: number): number => pixels[(y * width + x) * 4 + 3]!;
  const rowClear = (y: number): boolean => {
    for (let x = 0; x < width; x++) if (alpha(x, y) > 2) return false;
    return true;
  };
  let top = 0;
  let bottom = height;
  while (top < height - 1 && rowClear(top)) top++;
  while (bottom > top + 1 && rowClear(bottom - 1)) bottom--;
  const columnClear = (x: number): boolean => {
    for (let y = top; y < bottom; y++) if (alpha(x, y) > 2) return false;
    return true;
  };
  let left = 0;
  let right = width;
  while (left < width - 1 && columnClear(left)) left++;
  while (right > left + 1 && columnClear(right - 1)) right--;
  return { x: left, y: top, w: right - left, h: bottom - top };
}

/** Renders an SVG document. Text in it needs its font files. */
export async function render(
  svg: string,
  scale: number,
  trim: boolean,
  fontFiles: string[] = [],
): Promise<Raster> {
  const image = await renderAsync(svg, {
    fitTo: { mode: 'zoom', value: scale },
    font: { loadSystemFonts: false, fontFiles },
  });
  const { width, height } = image;
  const box = trim ? visible(image.pixels, width, height) : { x: 0, y: 0, w: width, h: height };
  const cut = sharp(image.asPng()).extract({ left: box.x, top: box.y, width: box.w, height: box.h });
  return { png: await cut.png({ compressionLevel: 1 }).toBuffer(), ...box };
}

/** Renders in progress or done, so that a drawing shared by several sets is rendered once. */
const begun = new Map<string, Promise<Raster>>();

/** Renders an SVG document, or reads it from the cache folder. */
export function draw(svg: string, scale: number, trim: boolean, cache: string): Promise<Raster> {
  const base = join(cache, hash(`${scale} ${trim} ${svg}`));
  const drawing = begun.get(base) ?? cached(base, () => render(svg, scale, trim));
  begun.set(base, drawing);
  return drawing;
}

async function cached(base: string, make: () => Promise<Raster>): Promise<Raster> {
  if (existsSync(`${base}.json`)) {
    const box = JSON.parse(await readFile(`${base}.json`, 'utf8')) as Omit<Raster, 'png'>;
    return { png: await readFile(`${base}.png`), ...box };
  }
  const { png, ...box } = await make();
  await writeChanged(`${base}.png`, png);
  await writeChanged(`${base}.json`, JSON.stringify(box));
  return { png, ...box };
}
