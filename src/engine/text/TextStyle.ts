import { host } from '../host/Host';

/** How letters look. */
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

/** Stand in for letters that a family lacks, and for families that haven't loaded. */
const FALLBACK = '"Game Chinese", "PingFang SC", "Microsoft YaHei", "Noto Sans SC", sans-serif';

let forcedFamily: string | null = null;

/** Has every text drawn in one family, whatever its own; null gives them back. */
export function forceFont(family: string | null): void {
  forcedFamily = family;
}

/** The style as a canvas takes it. */
export function cssFont({ font, size, bold }: TextStyle, scale = 1): string {
  return `${bold ? 'bold ' : ''}${size * scale}px "${forcedFamily ?? font}", ${FALLBACK}`;
}

/** Width of one line of text, in the units of the font size. */
export function measureText(text: string, style: TextStyle): number {
  return text === '' ? 0 : (host.measureText?.(text, cssFont(style)) ?? 0);
}
