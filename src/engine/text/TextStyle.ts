import { host } from '../host/Host';
import { getBitmapFont } from './bitmapFonts';
import { fontsChanged } from './fontChanges';

/** The font, size and colours of a text. */
export interface TextStyle {
  font: string;
  size: number;
  color: string;
  bold: boolean;
  /** Width of the outline, of which half lies outside the letters; 0 for none. */
  stroke: number;
  strokeColor: string;
}

/** The family of everything that isn't a title, a button or a number. */
export const TEXT_FONT = 'Game Text';

/** Fallbacks for missing glyphs, and for families that haven't loaded. */
const FALLBACK =
  '"Game Chinese", "Game Common", "Game Rare", "PingFang SC", "Microsoft YaHei", "Noto Sans SC", sans-serif';

let forcedFamily: string | null = null;

/** Forces all text into one font family; null restores each text's own. */
export function forceFont(family: string | null): void {
  forcedFamily = family;
  fontsChanged();
}

/** The style as a CSS font string. */
export function cssFont({ font, size, bold }: TextStyle): string {
  return `${bold ? 'bold ' : ''}${size}px "${forcedFamily ?? font}", ${FALLBACK}`;
}

/** Width of one line of text, in the units of the font size. */
export function measureText(text: string, style: TextStyle): number {
  if (text === '') return 0;
  const bitmapFont = getBitmapFont(style.font);
  if (!bitmapFont) return host.measureText?.(text, cssFont(style)) ?? 0;
  let width = 0;
  for (const letter of text) width += bitmapFont.glyphs.get(letter)?.xAdvance ?? 0;
  return width;
}

/**
 * Has the host open the fonts in which it finds a sample's letters. That takes milliseconds for each font, and far longer
 * for the system's, which would otherwise stall the first page that needs them.
 */
export function warmUpFont(font: string, sample: string): void {
  for (const bold of [false, true]) {
    measureText(sample, { font, size: 24, color: '', bold, stroke: 0, strokeColor: '' });
  }
}

const LINE_HEIGHT = 1.2;
/** Half the cap height relative to the font size, used to centre letters in their line. */
const HALF_CAPITAL = 0.36;

/** A line's height and its baseline from the top. Bitmap fonts have their own height and are top-aligned. */
export function measureLine({ font, size }: TextStyle): { height: number; baseline: number } {
  const bitmapFont = getBitmapFont(font);
  if (bitmapFont) return { height: bitmapFont.lineHeight, baseline: 0 };
  const height = size * LINE_HEIGHT;
  return { height, baseline: height / 2 + size * HALF_CAPITAL };
}
