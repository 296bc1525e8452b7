/*
 * Draws the pictures of one set whose names contain the filter, arranges them in labelled cells
 * with the atlas packer, and renders the cells into a single PNG. An unknown path prints the paths
 * of all sets instead and ends with status 1.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { documentOf } from './draw';
import { pack } from './pack';
import { loadSets } from './sets';

/**
 * Writes a labelled contact sheet of a set at actual size:
 * `npx tsx tools/art/sheet.ts game/common [name filter] [file.png]`
 */
const [path, filter = '', file = join(tmpdir(), 'sheet.png')] = process.argv.slice(2);
const WIDTH = 1400;
const LABEL = 20;
const GAP = 14;

const sets = await loadSets();
const chosen = sets.filter((set) => set.path === path);
if (!chosen.length) {
  console.log(`Sets: ${sets.map((set) => set.path).join(', ')}`);
  process.exit(1);
}
const pictures = chosen.flatMap((set) => set.pictures).filter(({ name }) => name.includes(filter));
/**
 * The name counts 8.2 pixels per letter, to leave room for the label: a picture 40 pixels wide
 * with a name of ten letters gets a cell of 82 + 14 = 96.
 */
const boxes = pictures.map(({ name, picture }) => ({
  w: Math.max(picture.w, name.length * 8.2) + GAP,
  h: picture.h + LABEL + GAP,
}));
const spots = pack(boxes, WIDTH, 6000);
const height = Math.max(...spots.map((spot, i) => spot.y + boxes[i]!.h));
const cells = pictures.map(({ name, picture }, i) => {
  // The spots come in the order of the boxes, so one index serves pictures, boxes and spots.
  const { x, y } = spots[i]!;
  return `<g transform="translate(${x + GAP / 2} ${y + GAP / 2})"><rect width="${picture.w}" height="${picture.h}" fill="#fff" opacity=".12"/><svg width="${picture.w}" height="${picture.h}">${picture.svg}</svg><text y="${picture.h + 14}" font-family="DejaVu Sans" font-size="13" fill="#123">${name}</text></g>`;
});
const svg = `<rect width="100%" height="100%" fill="#a9cfa0"/>${cells.join('')}`;
mkdirSync(dirname(file), { recursive: true });
writeFileSync(file, new Resvg(documentOf({ w: WIDTH, h: height, svg })).render().asPng());
console.log(`${pictures.length} images in ${file}`);
