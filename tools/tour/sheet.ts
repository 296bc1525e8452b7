/*
 * Joins screenshots that are already on disk into captioned contact sheets. `layOut` first places
 * the cards in one endless run of rows, `writeSheets` cuts that run into sheets, and `writeSheet`
 * draws the layers that `layersOf` prepares for each card. Without names or screens, no sheet is
 * written.
 */
import { existsSync } from 'node:fs';
import sharp, { type OverlayOptions } from 'sharp';
import { FOLDER, type Screen, screenshotPath } from './screenshots';
import { LANGUAGES } from './stops';

/** A sheet holds no more than can be read without zooming. */
const SHEET_WIDTH = 1500;
const HEIGHT = 780;
const ROWS = 2;
const CAPTION_HEIGHT = 32;
const GAP = 12;

/** One stop on one screen, in all languages side by side. */
interface Card {
  name: string;
  screen: Screen;
  left: number;
  row: number;
  /** Of one screenshot. */
  width: number;
}

/** Writes the contact sheet of these stops, continued in `-2`, `-3` ... when they don't fit. Returns the paths. */
export function writeSheets(title: string, names: string[], screens: readonly Screen[]): Promise<string[]> {
  const sheets: Card[][] = [];
  for (const card of layOut(names, screens)) {
    const index = Math.floor(card.row / ROWS);
    // Rows are renumbered within their sheet: with two rows each, row 3 becomes row 1 of the
    // second sheet.
    sheets[index] = [...(sheets[index] ?? []), { ...card, row: card.row % ROWS }];
  }
  const written = sheets.map(async (cards, index) => {
    const path = `${FOLDER}/sheet-${title}${index > 0 ? `-${index + 1}` : ''}.png`;
    await writeSheet(path, cards);
    return path;
  });
  return Promise.all(written);
}

function layOut(names: string[], screens: readonly Screen[]): Card[] {
  let [left, row] = [0, 0];
  return names.flatMap((name) =>
    screens.map((screen) => {
      const width = Math.round((screen.width / screen.height) * HEIGHT);
      // A 360x640 screen gives a width of 439, so two languages take 878. The next such card would
      // start at 890 and end at 1768, beyond 1500, so it opens a new row.
      if (left + width * LANGUAGES.length > SHEET_WIDTH) [left, row] = [0, row + 1];
      const card = { name, screen, left, row, width };
      left += width * LANGUAGES.length + GAP;
      return card;
    }),
  );
}

async function writeSheet(path: string, cards: Card[]): Promise<void> {
  // Cards keep the order of `layOut`, so the last one is in the lowest row. The sheet is only as
  // wide as its widest row.
  const size = {
    width: Math.max(...cards.map(({ left, width }) => left + width * LANGUAGES.length)),
    height: (cards.at(-1)!.row + 1) * (CAPTION_HEIGHT + HEIGHT),
  };
  const layers = await Promise.all(cards.map((card) => layersOf(card)));
  await sharp({ create: { ...size, channels: 3, background: '#2b2b33' } })
    .composite(layers.flat())
    .png({ compressionLevel: 2 })
    .toFile(path);
}

async function layersOf({ name, screen, left, row, width }: Card): Promise<OverlayOptions[]> {
  const top = row * (CAPTION_HEIGHT + HEIGHT);
  const caption = `<svg width="${width * LANGUAGES.length}" height="${CAPTION_HEIGHT}">
    <text x="4" y="23" font-family="sans-serif" font-size="20" fill="#fff">${name}</text></svg>`;
  const layers: OverlayOptions[] = [{ input: Buffer.from(caption), left, top }];
  for (const [column, language] of LANGUAGES.entries()) {
    const file = screenshotPath(name, language, screen);
    // A missing screenshot leaves its column empty, and the other languages keep their places.
    if (!existsSync(file)) continue;
    const { data, info } = await sharp(file)
      .resize(width, HEIGHT)
      .raw()
      .toBuffer({ resolveWithObject: true });
    // Raw pixels carry no header, so sharp needs `info` for their size and channels.
    layers.push({ input: data, raw: info, left: left + column * width, top: top + CAPTION_HEIGHT });
  }
  return layers;
}
