/*
 * Turns a row of the rich text table into styled pieces that share one offset. `getStyleText`
 * splits the row's markup with `PIECE`, strips language markers from each style id and looks the
 * id up in the style table. A missing table reads as empty, so it ends in the same warning as a
 * missing row.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import { GameLogger } from '#log/GameLogger';

declare module '#config/Tables' {
  interface Tables {
    'rich_text/text': Rows<RichTextRow>;
    'rich_text/style': Rows<RichStyleRow>;
  }
}

export interface RichTextRow {
  /** Pieces in their styles: `[style,text][style,text]`. */
  cTEXT: string;
  /** The line's offset. */
  iX?: number;
  iY?: number;
}

export interface RichStyleRow {
  iSIZE?: number;
  cFONT?: string;
  cCOLOR?: string;
  iY?: number;
}

/** A piece of a line, with its placeholders. */
export interface StyledPiece {
  size?: number;
  font?: string;
  color?: string;
  text: string;
  y?: number;
}

export interface StyledLine {
  allXoff: number;
  allYoff: number;
  children: StyledPiece[];
}

/**
 * The style ends at the first comma, so a text may contain commas but no `]`.
 */
const PIECE = /\[([^,]+),([^\]]+)\]/g;
const LANGUAGE_MARKERS = [/\[cn\]/i, /\[eng\]/i, /\[tracn\]/i];

export function getRichTextConfig(): Rows<RichTextRow> {
  return getGeneralConfig('rich_text/text') ?? {};
}

export function getRichStyleConfig(): Rows<RichStyleRow> {
  return getGeneralConfig('rich_text/style') ?? {};
}

/** Parses a line of the rich text table, stopping at the first piece whose style is missing. */
export function getStyleText(richTextId: string): StyledLine | undefined {
  const row = getRichTextConfig()[richTextId];
  if (!row) {
    GameLogger.LogWarning(`text id: ${richTextId} not exist in richTextConfig`);
    return undefined;
  }
  const line: StyledLine = { allXoff: row.iX ?? 0, allYoff: row.iY ?? 0, children: [] };
  for (const [, marked = '', text = ''] of row.cTEXT.matchAll(PIECE)) {
    // A marker may stand in front of a piece: `[cn][7,Hi]` is matched from its first bracket,
    // which makes `marked` `cn][7`. Putting that bracket back gives `[cn][7`, removing the marker
    // leaves `[7`, and the slice drops the bracket.
    const styleId = LANGUAGE_MARKERS.reduce((id, marker) => id.replace(marker, ''), `[${marked}`).slice(1);
    const style = getRichStyleConfig()[styleId];
    if (!style) {
      GameLogger.LogWarning(`style id: ${styleId} not exist in richStyleConfig`);
      break;
    }
    const { iSIZE: size, cFONT: font, cCOLOR: color, iY: y } = style;
    line.children.push({ size, font, color, text, y });
  }
  return line;
}
