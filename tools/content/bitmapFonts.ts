/*
 * Draws each bitmap font as one PNG of packed glyphs, plus an XML description of where each glyph
 * sits and how far it moves the pen. Both files of a font go through the cache, and a miss on
 * either starts a drawing that the two share. Glyphs are rendered from a subset typeface on disk,
 * so that file is written before the first drawing, and at most once per call.
 */
import { readFile } from 'node:fs/promises';
import sharp from 'sharp';
import subsetFont from 'subset-font';
import { type BitmapFont, bitmapFonts } from '#content/fonts/bitmap';
import { families } from '#content/fonts/families';
import { PALETTE } from '../art/atlas';
import { type Raster, render } from '../art/draw';
import { pack } from '../art/pack';
import { cached } from './cached';
import { writeChanged } from './files';

const DIGITS = '0123456789';
const TYPEFACE = '.cache/content/letters.ttf';
/** Padding around each glyph, so that none bleeds into its neighbour. */
const GAP = 2;
const PAGE_WIDTH = 1024;
/** Pixels per unit, as in the atlases. */
const SCALE = 1.5;

interface Letter extends Raster {
  code: number;
  /**
   * Pixels to the next glyph: the raster's width less a tenth of the scaled font size. With size
   * 40 and a raster 50 wide, 50 - 6 = 44.
   */
  advance: number;
}

/** Renders the glyphs of every bitmap font into an image, and writes the matching `.fnt` description. */
export async function buildBitmapFonts(): Promise<Record<string, Uint8Array>> {
  // These sources are part of the cache key, so editing the drawing code here or the palette
  // redraws the fonts even if their definitions stay the same.
  const sources = await Promise.all(
    ['tools/content/bitmapFonts.ts', 'content/art/kit/palette.ts'].map((file) => readFile(file, 'utf8')),
  );
  // Stays undefined when the cache has everything, so an unchanged build doesn't subset the
  // typeface at all.
  let typeface: Promise<void> | undefined;
  const files: Record<string, Uint8Array> = {};
  for (const [path, font] of Object.entries(bitmapFonts)) {
    const madeFrom = JSON.stringify([font, ...sources]);
    // Holds the promise rather than the result, so the PNG and the description come from the same
    // packing and their coordinates agree.
    let drawn: Promise<{ png: Uint8Array; fnt: Uint8Array }> | undefined;
    const draw = () => {
      typeface ??= writeTypeface();
      drawn ??= typeface.then(() => drawFont(font));
      return drawn;
    };
    files[`${path}.png`] = await cached(`${path}.png`, madeFrom, async () => (await draw()).png);
    files[`${path}.fnt`] = await cached(`${path}.fnt`, madeFrom, async () => (await draw()).fnt);
  }
  return files;
}

/** Writes the digits and symbols of the game's display font to a file that the SVG renderer can use. */
async function writeTypeface(): Promise<void> {
  const source = await readFile(`node_modules/${families['Game Display']![0]!.source}`);
  // One typeface serves all the bitmap fonts, so it needs the letters of all of them, not just of
  // the font being drawn.
  const letters = Object.values(bitmapFonts).flatMap(({ letters = '', words = {} }) => [
    letters,
    ...Object.values(words),
  ]);
  await writeChanged(
    TYPEFACE,
    await subsetFont(source, DIGITS + letters.join(''), { targetFormat: 'truetype' }),
  );
}

async function drawFont(font: BitmapFont): Promise<{ png: Uint8Array; fnt: Uint8Array }> {
  const { letters = '', words = {}, faint = {}, size } = font;
  // The set drops repeats, so a digit that is also listed in `letters` gets a single entry.
  const wanted = [...new Set(DIGITS + letters)].map((letter) => drawLetter(font, letter, letter, 1));
  // A whole word becomes one glyph, addressed by the first character of its name.
  const whole = Object.entries(words).map(([name, word]) => drawLetter(font, word, name, 1));
  const pale = Object.entries(faint).map(([name, letter]) => drawLetter(font, letter, name, 0.07));
  const drawn = await Promise.all([...wanted, ...whole, ...pale]);
  // The spots are matched to the glyphs by index from here on, so `drawn` must keep its order.
  const spots = pack(
    drawn.map(({ w, h }) => ({ w: w + GAP, h: h + GAP })),
    PAGE_WIDTH,
    PAGE_WIDTH,
  );
  // Crops the page to what is used, without the last gap: a glyph 30 wide at x 100 gives a width
  // of at least 130, not 132.
  const width = Math.max(...drawn.map(({ w }, index) => spots[index]!.x + w));
  const height = Math.max(...drawn.map(({ h }, index) => spots[index]!.y + h));
  const png = await sharp({ create: { width, height, channels: 4, background: '#00000000' } })
    .composite(drawn.map(({ png }, index) => ({ input: png, left: spots[index]!.x, top: spots[index]!.y })))
    .png(PALETTE)
    .toBuffer();
  // The text starts `size` units from the left of its SVG, so subtracting that many scaled pixels
  // gives the offset from the pen: with size 40, a raster that begins at 57 gets 57 - 60 = -3.
  const chars = drawn.map(
    ({ code, x, y, w, h, advance }, index) =>
      `<char id="${code}" x="${spots[index]!.x}" y="${spots[index]!.y}" width="${w}" height="${h}" ` +
      `xoffset="${Math.round(x - size * SCALE)}" yoffset="${y}" xadvance="${advance}"/>`,
  );
  const common = `<common lineHeight="${Math.round(size * SCALE * 1.25)}" scale="${SCALE}"/>`;
  const fnt = `<font><info size="${size * SCALE}"/>${common}<chars>${chars.join('')}</chars></font>`;
  return { png, fnt: new TextEncoder().encode(fnt) };
}

/**
 * Renders a letter or word with a top highlight, a light rim and a dark outline; `name` is the character that
 * represents it.
 */
async function drawLetter(font: BitmapFont, letter: string, name: string, opacity: number): Promise<Letter> {
  const { size, fill, outline } = font;
  const place = `x="${size}" y="${size}" font-family="Baloo 2" font-weight="700" font-size="${size}"`;
  const text = (look: string) => `<text ${place} ${look} stroke-linejoin="round">${letter}</text>`;
  // One letter at size 40 gets 120 by 60 units, which leaves room for the outline on both sides.
  // Paint order matters: the lowered outline, the outline in place, then the gradient on top.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size * (letter.length + 2)}" height="${size * 1.5}">
    <linearGradient id="f" x1="0" y1="0" x2="0" y2="1">
      <stop offset=".3" stop-color="${fill.light}"/><stop offset=".55" stop-color="${fill.base}"/>
      <stop offset=".9" stop-color="${fill.dark}"/></linearGradient>
    <g opacity="${opacity}">
      ${text(`fill="${outline}" stroke="${outline}" stroke-width="${size * 0.2}" transform="translate(0 ${size * 0.04})"`)}
      ${text(`fill="${outline}" stroke="${outline}" stroke-width="${size * 0.2}"`)}
      ${text('fill="url(#f)"')}
    </g></svg>`;
  const raster = await render(svg, SCALE, true, [TYPEFACE]);
  // Outlines of neighbours overlap a little.
  return { ...raster, code: name.codePointAt(0)!, advance: Math.round(raster.w - size * SCALE * 0.1) };
}
